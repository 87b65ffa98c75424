#pragma once
#include "devmenu/views/WidgetView.h"

namespace DevMenu {

// Which build this is.
class BuildInfoModel : public WidgetModel {
public:
    static void Describe(Engine::Describer<BuildInfoModel>& type) { type.Base<WidgetModel>(); }
    const Engine::Class& GetClass() const override { return Engine::ClassOf<BuildInfoModel>(); }
    BuildInfoModel() : WidgetModel(Saved::No) {}

    std::string Version() const;
    std::string Build() const;
    std::string Branch() const;
};

class BuildInfoView final : public WidgetView {
public:
    static void Describe(Engine::Describer<BuildInfoView>& type);

    void Init(const std::shared_ptr<WidgetModel>& model) override;

private:
    Engine::Ref<Engine::Label> versionText, buildText, branchText;
};

}  // namespace DevMenu
