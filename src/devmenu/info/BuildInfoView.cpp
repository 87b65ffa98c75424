#include "devmenu/info/BuildInfoView.h"

#include "engine/app/Application.h"
#include "framework/diagnostics/BuildInfo.h"

using namespace Engine;

namespace DevMenu {

using Tambrel::BuildInfo;

std::string BuildInfoModel::Version() const { return Application::Info().version; }
std::string BuildInfoModel::Build() const { return BuildInfo::GetInfoByKey(BuildInfo::BuildNumberKey); }
std::string BuildInfoModel::Branch() const { return BuildInfo::GetInfoByKey(BuildInfo::BranchKey); }

void BuildInfoView::Describe(Describer<BuildInfoView>& type) {
    type.Base<WidgetView>();
    ENGINE_FIELDS(BuildInfoView, versionText, buildText, branchText);
}
ENGINE_REGISTER(BuildInfoView);

void BuildInfoView::Init(const std::shared_ptr<WidgetModel>& given) {
    const auto* model = Accept<BuildInfoModel>(given);
    if (!model) return;
    versionText->SetText("Version = " + model->Version());
    buildText->SetText("Build = " + model->Build());
    branchText->SetText("Branch = " + model->Branch());
}

}  // namespace DevMenu
