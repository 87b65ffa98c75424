#pragma once
#include "engine/canvas/Button.h"
#include "engine/canvas/InputField.h"
#include "engine/core/Log.h"
#include "engine/input/Input.h"
#include "engine/loop/Runtime.h"

#include <gtest/gtest.h>

// The control on the object at this path below a row.
template <class T>
T& PartOf(const Engine::Component& row, std::string_view path) {
    return *Engine::Ref(Engine::Ref(row.Pose().Find(path))->template Get<T>());
}

inline void TypeInto(Engine::InputField& field, std::string text) {
    field.BeginEditing();
    field.SetText(std::move(text));
    field.EndEditing();
}

// So many fingers go down or up in one frame.
inline void MoveFingers(Engine::Runtime& runtime, int count, Engine::TouchPhase phase) {
    for (int id = 0; id < count; ++id) Engine::Input::Inject(id, phase, {5, 5});
    runtime.Step();
}
