// Stand-ins until each part of the engine has landed; a real definition takes over by itself.
#include "engine/animation/Animators.h"
#include "engine/app/Window.h"
#include "engine/canvas/Canvases.h"
#include "engine/drawing/Renderer.h"
#include "engine/input/Input.h"
#include "engine/physics/Physics.h"
#include "engine/sound/Sound.h"
#include "engine/storage/Preferences.h"
#include "engine/tasks/MainThread.h"
#include "engine/tweens/Tweens.h"

#define PENDING __attribute__((weak))
namespace Engine {
PENDING void Animators::Step(float) {}
PENDING void Animators::Clear() {}
PENDING void Window::Open(const RuntimeSettings&) {}
PENDING bool Window::PumpEvents() { return true; }
PENDING void Window::Close() {}
PENDING void Canvases::RunPointerEvents() {}
PENDING void Canvases::Draw(const Camera&, CanvasPainter&) {}
PENDING void Canvases::Clear() {}
PENDING void Renderer::Start(const RuntimeSettings&) {}
PENDING void Renderer::Draw() {}
PENDING void Renderer::SavePicture(const std::string&) {}
PENDING void Renderer::Stop() {}
PENDING void Input::BeginFrame() {}
PENDING void Input::Clear() {}
PENDING void Physics::Step(float) {}
PENDING void Physics::Clear() {}
PENDING void Sound::Start(const RuntimeSettings&) {}
PENDING void Sound::Step() {}
PENDING void Sound::Stop() {}
PENDING void Preferences::Open(const std::string&) {}
PENDING void Preferences::Save() {}
PENDING void Preferences::Close() {}
PENDING void MainThread::RunPosted() {}
PENDING void MainThread::Clear() {}
PENDING void Tweens::Step(TweenPhase) {}
PENDING void Tweens::Clear() {}
}  // namespace Engine
#include "engine/resources/Resources.h"
namespace Engine {
PENDING std::shared_ptr<Asset> Resources::Load(std::string_view, const Class&) { return nullptr; }
PENDING void Resources::SetRoot(std::string) {}
PENDING void Resources::UnloadAll() {}
}  // namespace Engine
