#pragma once
#include "runtime/object/SceneObject.h"
#include "ui/widgets/scroll/LoopPager.h"

class PaginationParentUI;

// A carousel whose items its screen makes. After it changed them, the screen calls RefreshChild.
class InfinityScrollTrigger : public LoopPager {
public:
    void Init() override;
    void Apply();  // from the start, with new marks
    void RefreshChild();
    void Add(const Ref<SceneObject>& item);

    void CenterTo(int index);
    using LoopPager::ResetPage;
    void ResetPage(bool immediate);  // at once: the items stand in their first order as well
    void ForceUpdateCanvas();        // more items on the side where they have run out
    void ForceMoveNextScreen();
    void SetAnimation(bool value);

    int count() const { return content() ? int(content()->childCount()) : 0; }
    int viewItemCount() const { return viewCount(); }
    Ref<PaginationParentUI> paginations() const { return marks; }
    template <class T>
    std::vector<Ref<T>> GetChildren() const {
        return content() ? content()->GetAllBelow<T>() : std::vector<Ref<T>>();
    }

    Action<int> onChangeItem;  // the entry that now comes first

protected:
    void OnStarted() override { Init(); }
    void OnPage(int page, bool isThere) override;

private:
    bool dragLock = false, usePagination = false, isInit = false;
    Ref<PaginationParentUI> paginationParentUI, marks;
    Ref<SceneObject> paginationPivot;
    std::vector<Ref<SceneObject>> pages;  // in their first order

    FIELDS(LoopPager, dragLock, usePagination, paginationParentUI, paginationPivot)
};
