#include "ui/framework/money/MoneyFormat.h"

#include "engine/text/Format.h"

#include <algorithm>
#include <cmath>

namespace Tambrel {

std::string MoneyFormat::GetString(int amount) { return ToAbbreviatedString(amount, 5); }
std::string MoneyFormat::GetAdditionString(int amount) { return '+' + GetString(amount); }

std::string MoneyFormat::ToAbbreviatedString(int64_t number, int startDigits) {
    static constexpr const char* groupPostfixes[] = {"", "K", "M", "B", "T", "aa", "bb"};  // no number has more
    int64_t lead = number;
    int groups = 0;
    while (lead >= 1000) lead /= 1000, ++groups;
    const int digits = (lead < 10 ? 1 : lead < 100 ? 2 : 3) + 3 * groups;
    if (digits < std::max(startDigits, 4)) return std::to_string(number);

    // A little less, so that half a tenth more than the player has isn't promised.
    const auto shortened = static_cast<float>(static_cast<double>(number) / std::pow(1000, groups) - 0.001);
    return Engine::FormatNumber(shortened, "#.#") + groupPostfixes[groups];
}

}  // namespace Tambrel
