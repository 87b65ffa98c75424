#pragma once

// What the announcer says.
namespace Tambrel::Phrases {

inline constexpr const char* None = "";  // he only makes a face

// Praise for a toy
inline constexpr const char* Wow = "Wow!";
inline constexpr const char* Excellent = "Excellent!";
inline constexpr const char* Great = "Great!";
inline constexpr const char* Hooray = "Hooray!";
inline constexpr const char* Amazing = "Amazing!";
inline constexpr const char* GreatStuff = "Great stuff!";
inline constexpr const char* WellDone = "Well done!";
inline constexpr const char* Brilliant = "Brilliant!";
inline constexpr const char* Awesome = "Awesome!";
inline constexpr const char* Yahoo = "Yahoo!";

// Blame
inline constexpr const char* Oops = "Oops!";
inline constexpr const char* Darn = "Darn!";
inline constexpr const char* Nonsense = "Nonsense!";
inline constexpr const char* Failed = "Failed!";
inline constexpr const char* OhNo = "Oh, no!";
inline constexpr const char* Bad = "Bad!";
inline constexpr const char* Damn = "Damn!";
inline constexpr const char* DontCrossTheLine = "Don`t cross the line";

// For a shot
inline constexpr const char* GreatShot = "Great shot!";
inline constexpr const char* Sniper = "Sniper!";
inline constexpr const char* PerfectHit = "Perfect hit!";
inline constexpr const char* GoodAim = "Good aim!";
inline constexpr const char* NiceShot = "Nice Shot!";
inline constexpr const char* Missed = "Missed!";
inline constexpr const char* TryToAim = "Try to aim!";

}  // namespace Tambrel::Phrases
