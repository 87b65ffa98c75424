#include "ui/framework/widgets/PagesHandler.h"

#include "engine/canvas/Image.h"
#include "engine/drawing/Picture.h"

#include <algorithm>

using namespace Engine;

namespace Tambrel {

void PageDot::Describe(Describer<PageDot>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(PageDot, icon, activeStateIcon, inactiveStateIcon);
}
ENGINE_REGISTER(PageDot);

void PageDot::SetState(PageDotState newState) {
    state = newState;
    icon->SetSprite(state == PageDotState::Active ? activeStateIcon : inactiveStateIcon);
}

void PagesHandler::Describe(Describer<PagesHandler>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(PagesHandler, pageDotTemplate);
}
ENGINE_REGISTER(PagesHandler);

void PagesHandler::Init(int pagesNum, int page) {
    const auto wanted = static_cast<size_t>(std::max(pagesNum, 0));
    while (activePages.size() < wanted) activePages.emplace_back(&dotsPool.Take(*pageDotTemplate, Pose()));
    for (const Ref<PageDot>& dot : activePages) dot->SetState(PageDotState::Inactive);
    while (activePages.size() > wanted) {
        dotsPool.Put(*activePages.front());
        activePages.erase(activePages.begin());
    }
    currentPage = nullptr;
    SwitchPage(page);
    Owner().SetActive(activePages.size() > 1);
}

void PagesHandler::SwitchPage(int pageIndex) {
    currentPageIndex = std::max(PageMin(), std::min(pageIndex, PageMax()));
    const Ref<PageDot> next = activePages.empty() ? nullptr : activePages[static_cast<size_t>(currentPageIndex)];
    if (next == currentPage) return;
    if (currentPage) currentPage->SetState(PageDotState::Inactive);
    currentPage = next;
    if (currentPage) currentPage->SetState(PageDotState::Active);
}

}  // namespace Tambrel
