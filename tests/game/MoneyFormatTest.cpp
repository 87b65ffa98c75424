#include "ui/framework/money/MoneyFormat.h"

#include <gtest/gtest.h>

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
