#pragma once
#include "TestFolder.h"
#include "desktop/plugins/PluginThread.h"
#include "desktop/plugins/Plugins.h"
#include "desktop/plugins/SystemDialog.h"
#include "device/bridge/ThreadDispatcher.h"
#include "engine/canvas/Button.h"
#include "engine/loop/Runtime.h"
#include "engine/scene/Scene.h"

#include <gmock/gmock.h>

#include <optional>

// An engine with the desktop's plug-ins behind the bridge, and a player's folder that outlasts a restart.
struct OnDesktop : testing::Test {
    OnDesktop() { Restart(); }

    void Restart() {
        runtime.emplace(Engine::RuntimeSettings{.dataFolder = folder});
        Desktop::InstallPlugins();
        Tambrel::ThreadDispatcher::Initialize();
    }

    // Lets calls go back and forth between the plug-ins' thread and the main one.
    void Settle() {
        for (int i = 0; i < 4; ++i) {
            Desktop::PluginThread::Finish();
            runtime->Step();
        }
    }

    void Minimise(bool isMinimised) {
        Engine::Scene::RunPause(isMinimised);
        Desktop::PluginThread::Finish();
    }

    // The labels of the open dialog's buttons; nothing without a dialog.
    static std::optional<std::vector<std::string>> Choices() {
        const Desktop::SystemDialog* dialog = Desktop::SystemDialog::Topmost();
        if (!dialog) return std::nullopt;
        std::vector<std::string> labels;
        for (const auto& choice : dialog->Shown().choices) labels.push_back(choice.label);
        return labels;
    }

    void Choose(const std::string& label) {
        const Desktop::SystemDialog* dialog = Desktop::SystemDialog::Topmost();
        ASSERT_TRUE(dialog && dialog->ButtonFor(label)) << label;
        dialog->ButtonFor(label)->Click();
        Settle();
    }

    TestFolder folder;
    std::optional<Engine::Runtime> runtime;
};
