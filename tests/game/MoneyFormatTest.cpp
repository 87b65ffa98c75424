#include "engine/loop/Runtime.h"
#include "engine/text/Label.h"
#include "services/ServicesHub.h"
#include "services/assets/CopyOfTemplate.h"
#include "services/player/ICurrencyService.h"
#include "ui/framework/money/AutomaticMoneyCounter.h"
#include "ui/framework/money/MoneyFormat.h"

#include <gtest/gtest.h>

using namespace Engine;
using namespace Tambrel;

TEST(MoneyFormat, ShortensWhatIsLongerThanFourDigits) {
    struct Case {
        int amount;
        const char* text;
    };
    const Case cases[] = {
        {0, "0"},           {9999, "9999"},    {10000, "10K"},        {12345, "12.3K"},
        {12350, "12.3K"},   {12360, "12.4K"},  {99999, "100K"},       {999999, "1000K"},
        {1000000, "1M"},    {1500000, "1.5M"}, {123456789, "123.5M"}, {2147483647, "2.1B"},
        {-20000, "-20000"},
    };
    for (const Case& c : cases) EXPECT_EQ(MoneyFormat::GetString(c.amount), c.text);
    EXPECT_EQ(MoneyFormat::GetAdditionString(250), "+250");
    EXPECT_EQ(MoneyFormat::ToAbbreviatedString(5000, 0), "5K");
}

TEST(AutomaticMoneyCounter, NeverCountsBackWhileMoreAndMoreComes) {
    Runtime runtime;
    auto& counter = CopyOfTemplate<AutomaticMoneyCounter>("Prefabs/Gui/Parts/Tickets", nullptr);
    counter.SetFlyAnimationRoot(&counter.Pose());
    int shown = 0;
    for (const int gain : {20, 300, 5}) {
        ServicesHub::Instance().CurrencyService().EarnMoney(gain);
        for (int frame = 0; frame < (gain == 5 ? 180 : 20); ++frame) {
            runtime.Step();
            const int before = std::exchange(shown, std::stoi(counter.GetBelow<Label>()->Text()));
            ASSERT_GE(shown, before);
        }
    }
    EXPECT_EQ(shown, 325);
}
