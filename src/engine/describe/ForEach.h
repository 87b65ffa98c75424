#pragma once

// ENGINE_FOR_EACH(Macro, Fixed, a, b, c) gives Macro(Fixed, a) Macro(Fixed, b) Macro(Fixed, c), for up to 1,000
// entries. A macro can't call itself, so each step leaves a call behind that the next scan of ENGINE_SCAN expands.
#define ENGINE_FOR_EACH(Macro, Fixed, ...) __VA_OPT__(ENGINE_SCAN(ENGINE_FOR_EACH_STEP(Macro, Fixed, __VA_ARGS__)))
#define ENGINE_FOR_EACH_STEP(Macro, Fixed, first, ...) \
    Macro(Fixed, first) __VA_OPT__(ENGINE_FOR_EACH_AGAIN ENGINE_NOTHING()(Macro, Fixed, __VA_ARGS__))
#define ENGINE_FOR_EACH_AGAIN() ENGINE_FOR_EACH_STEP
#define ENGINE_NOTHING

#define ENGINE_SCAN(...) ENGINE_SCAN4(ENGINE_SCAN4(ENGINE_SCAN4(ENGINE_SCAN4(__VA_ARGS__))))
#define ENGINE_SCAN4(...) ENGINE_SCAN3(ENGINE_SCAN3(ENGINE_SCAN3(ENGINE_SCAN3(__VA_ARGS__))))
#define ENGINE_SCAN3(...) ENGINE_SCAN2(ENGINE_SCAN2(ENGINE_SCAN2(ENGINE_SCAN2(__VA_ARGS__))))
#define ENGINE_SCAN2(...) ENGINE_SCAN1(ENGINE_SCAN1(ENGINE_SCAN1(ENGINE_SCAN1(__VA_ARGS__))))
#define ENGINE_SCAN1(...) ENGINE_SCAN0(ENGINE_SCAN0(ENGINE_SCAN0(ENGINE_SCAN0(__VA_ARGS__))))
#define ENGINE_SCAN0(...) __VA_ARGS__
