#pragma once
#include "ui/framework/widgets/PageDot.h"
#include "ui/framework/widgets/SparePool.h"

namespace Tambrel {

// A dot for each page, with the current one marked. The layout beside it places them.
class PagesHandler final : public Engine::Component {
public:
    static void Describe(Engine::Describer<PagesHandler>& type);

    void Init(int pagesNum, int page);  // hides itself unless there are several

    int CurrentPage() const { return currentPageIndex; }  // -1 until the first switch
    void SetCurrentPage(int pageIndex) { SwitchPage(pageIndex); }
    void SwitchPage(int pageIndex);  // to the nearest one that there is

    int PageMin() const { return 0; }
    int PageMax() const { return static_cast<int>(activePages.size()) - 1; }

private:
    void OnDestroy() override { dotsPool.DestroyAll(); }

    Engine::Ref<PageDot> pageDotTemplate;  // set in the template

    std::vector<Engine::Ref<PageDot>> activePages;
    SparePool<PageDot> dotsPool;
    Engine::Ref<PageDot> currentPage;
    int currentPageIndex = -1;
};

}  // namespace Tambrel
