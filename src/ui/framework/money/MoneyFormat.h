#pragma once
#include <cstdint>
#include <string>

// Writes amounts as players read them: 9999, 10K, 12.3K, 1.5M.
namespace Tambrel::MoneyFormat {

std::string GetString(int amount);
std::string GetAdditionString(int amount);  // +75

// Numbers with fewer digits than `startDigits` are written whole; those below 1000 always are.
std::string ToAbbreviatedString(int64_t number, int startDigits);

}  // namespace Tambrel::MoneyFormat
