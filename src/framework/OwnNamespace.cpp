#include "engine/describe/TypeNames.h"

// Content names the classes of the framework, the device and the game without their namespace.
[[maybe_unused]] static const bool isOwnNamespaceOpen = Engine::TypeNames::OpenNamespace("Tambrel");
