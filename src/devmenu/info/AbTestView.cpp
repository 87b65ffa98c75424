/*
 * Lets a tester switch to the test address, choose an A/B group and reset the assignment. Init
 * builds the three rows with only the default group on offer; InitializeGroups adds the manifest's
 * groups once the service is ready, and selects the stored one. From then on a choice goes through
 * OnGroupChosen, which wipes the preferences and stores the new group's manifest. Each of these
 * actions can end in a popup that asks for a restart.
 */
#include "devmenu/info/AbTestView.h"

#include "analytics/abtests/AbTestService.h"
#include "devmenu/DevContent.h"
#include "devmenu/Labels.h"
#include "devmenu/Popup.h"
#include "engine/core/Log.h"
#include "engine/json/Json.h"
#include "framework/services/Services.h"
#include "framework/state/CustomPrefs.h"

using namespace Engine;

namespace DevMenu {

// The values of each group under its name; null when there are none.
static Json GroupsOf(const Tambrel::IAbTestManifestModel* manifest) {
    const auto test = manifest ? manifest->AbTest() : nullptr;
    return test && test->Data().is_object() ? test->Data() : Json();
}

void AbTestView::Describe(Describer<AbTestView>& type) {
    type.Base<WidgetView>();
    ENGINE_FIELDS(AbTestView, testUrlTumbler, groupsDropdown, resetButton);
}
ENGINE_REGISTER(AbTestView);

Tambrel::IAbTestService& AbTestView::Service() {
    // The registered service is preferred, and the analytics one stands in when there is none. The
    // pointer is kept for later calls.
    if (!abTestInstance) abTestInstance = Tambrel::Services::GetService<Tambrel::IAbTestService>();
    if (!abTestInstance) abTestInstance = &Analytics::AbTestService::Instance();
    return *abTestInstance;
}

void AbTestView::Init(const std::shared_ptr<WidgetModel>& model) {
    abTestModel = std::dynamic_pointer_cast<AbTestModel>(model);

    testUrlModel = std::make_shared<TumblerModel>();
    testUrlModel->SetLabel(Labels::UseTestUrl);
    // Set before the handler is attached, so that showing the present state doesn't count as a
    // change.
    testUrlModel->SetValue(Service().ShouldUseTestUrl());
    testUrlModel->onChange = {this, &AbTestView::OnTestUrlChanged};
    testUrlTumbler->Bind(testUrlModel);

    groupsModel = std::make_shared<DropdownModel>();
    groupsModel->SetLabel(Labels::AbTestGroup);
    groupsModel->SetOptions({Service().GetDefaultGroupName()});
    groupsDropdown->Bind(groupsModel);

    resetModel = std::make_shared<ButtonModel>();
    resetModel->SetLabel(Labels::ResetAbTest);
    resetModel->SetButton(Labels::Reset);
    resetModel->onClick = {this, &AbTestView::OnReset};
    resetButton->Bind(resetModel);
}

void AbTestView::InitializeGroups() {
    // Does nothing until Init has run and the service is ready, and nothing after the first
    // success, so it may be called repeatedly.
    if (groupsInitialized || !groupsModel || !Service().IsReady()) return;
    std::vector<std::string> names{Service().GetDefaultGroupName()};
    const Json groups = GroupsOf(Service().RemoteManifestModel().get());
    for (const auto& group : groups.items()) names.push_back(group.key());
    // Set before the stored group is read: if that fails, the error is logged once and not met
    // again on each call.
    groupsInitialized = true;
    groupsModel->SetOptions(std::move(names));
    try {
        SelectStoredGroup();
    } catch (const std::exception& error) {
        Log::Error(error.what());
        Log::Error("Failed to parse AB Test manifest.");
    }
    // What OnGroupChosen goes back to when there is no manifest.
    groupAtStart = groupsModel->Value();
    // Attached last. Restoring the stored group above must not pass for a choice, which would
    // delete the preferences.
    groupsModel->onIndexChange = {this, &AbTestView::OnGroupChosen};
}

void AbTestView::SelectStoredGroup() {
    const auto stored = Service().LoadServiceData();
    const auto info = stored ? stored->GetManifestInfo() : nullptr;
    if (!info) return;
    // Kept for OnGroupChosen, which hands it to SetManifest along with the new group.
    localManifestETag = info->ETag();
    std::vector<std::string> names = groupsModel->Options();
    const auto index = std::ranges::find(names, info->AbTestGroupName()) - names.begin();
    // A stored group that the manifest no longer names is added at the end. With 3 names the
    // search gives 3, which is just the place of the one appended.
    if (index == std::ssize(names)) {
        names.push_back(info->AbTestGroupName());
        groupsModel->SetOptions(std::move(names));
    }
    groupsModel->SetValue(static_cast<int>(index));
}

void AbTestView::OnTestUrlChanged(bool use) {
    Service().SetShouldUseTestUrl(use);
    AskForRestart(&AbTestView::dontShowTestUrlNotification);
}

void AbTestView::OnGroupChosen(int index) {
    const auto manifest = Service().RemoteManifestModel();
    // No server has answered in this run, so there is nothing to make the choice of.
    if (!manifest) return groupsModel->SetValue(groupAtStart);

    const std::string name = *groupsModel->ChosenOption();
    const Json groups = GroupsOf(manifest.get());
    // Place 0 is the default group, which never has values of its own, even if the manifest holds
    // a group of that name.
    const bool hasValues = index > 0 && groups.contains(name) && groups.at(name).is_object();
    // The group's player starts afresh. First of all: the choice and the test switch are preferences too.
    Tambrel::CustomPrefs::DeleteAll();
    Service().SetManifest(*manifest, name, hasValues ? groups.at(name) : Json(), localManifestETag);
    // Written again from the tumbler, as the deletion above took the stored switch with it.
    Service().SetShouldUseTestUrl(testUrlModel->Value());
    if (abTestModel) abTestModel->onGroupChanged();
    AskForRestart(&AbTestView::dontShowGroupNotification);
}

void AbTestView::OnReset() {
    Service().ResetAbTestData();
    // Keeps the switch as the tumbler shows it, whatever the reset did to it.
    Service().SetShouldUseTestUrl(testUrlModel->Value());
    if (abTestModel) abTestModel->onReset();
    DevContent::Instance().GetPopup().Show(Labels::ReloadMessage);
}

// The member pointer says which notice this is, so that silencing the one for the test address
// leaves the one for groups. OnReset doesn't come through here and shows its message each time.
void AbTestView::AskForRestart(bool AbTestView::*dontShow) {
    if (this->*dontShow) return;
    DevContent::Instance().GetPopup().Show(Labels::ReloadMessage,
                                           [self = Ref<AbTestView>(this), dontShow](bool answer) {
                                               // The popup may be closed after this view is gone,
                                               // hence the check.
                                               if (self) (*self).*dontShow = answer;
                                           });
}

}  // namespace DevMenu
