#pragma once

// ENGINE_FOR_EACH(Macro, Fixed, a, b, c) gives Macro(Fixed, a) Macro(Fixed, b) Macro(Fixed, c), for up to 300 entries.
// A macro can't call itself, so each fourth step leaves a call behind that the next scan of ENGINE_SCAN expands.
// Every scan reads all that is there so far: more of them would slow down each file that has an enumeration.
#define ENGINE_FOR_EACH(Macro, Fixed, ...) __VA_OPT__(ENGINE_SCAN(ENGINE_FOR_EACH1(Macro, Fixed, __VA_ARGS__)))
#define ENGINE_FOR_EACH1(Macro, Fixed, first, ...) \
    Macro(Fixed, first) __VA_OPT__(ENGINE_FOR_EACH2(Macro, Fixed, __VA_ARGS__))
#define ENGINE_FOR_EACH2(Macro, Fixed, first, ...) \
    Macro(Fixed, first) __VA_OPT__(ENGINE_FOR_EACH3(Macro, Fixed, __VA_ARGS__))
#define ENGINE_FOR_EACH3(Macro, Fixed, first, ...) \
    Macro(Fixed, first) __VA_OPT__(ENGINE_FOR_EACH4(Macro, Fixed, __VA_ARGS__))
#define ENGINE_FOR_EACH4(Macro, Fixed, first, ...) \
    Macro(Fixed, first) __VA_OPT__(ENGINE_FOR_EACH_AGAIN ENGINE_NOTHING()(Macro, Fixed, __VA_ARGS__))
#define ENGINE_FOR_EACH_AGAIN() ENGINE_FOR_EACH1
#define ENGINE_NOTHING

#define ENGINE_SCAN(...) ENGINE_SCAN2(ENGINE_SCAN2(ENGINE_SCAN2(ENGINE_SCAN2(__VA_ARGS__))))
#define ENGINE_SCAN2(...) ENGINE_SCAN1(ENGINE_SCAN1(ENGINE_SCAN1(ENGINE_SCAN1(__VA_ARGS__))))
#define ENGINE_SCAN1(...) ENGINE_SCAN0(ENGINE_SCAN0(ENGINE_SCAN0(ENGINE_SCAN0(__VA_ARGS__))))
#define ENGINE_SCAN0(...) __VA_ARGS__
