/*
 * Shows a long list through a small set of pooled rows that the scroll view reuses as it moves.
 * Initiate ties the list to a view and must come before the other calls; ChangeList then makes the
 * rows and goes to the starting entry. From there the view drives it: onItemUpdated refills a
 * reused row, and onChange leads to OnScroll, which reports the movement, adds rows if they no
 * longer cover the window, and finds the row nearest the middle.
 */
#pragma once
#include <algorithm>
#include <optional>

#include "runtime/base/Error.h"
#include "runtime/ui/Groups.h"
#include "runtime/ui/LayoutRect.h"
#include "ui/widgets/scroll/DynamicScrollObject.h"
#include "ui/widgets/scroll/DynamicScrollRect.h"
#include "ui/widgets/scroll/Pooling.h"

// A long list whose rows may differ in size; only about two windows of them exist. T is what a row shows, Row is a
// DynamicScrollObject.
template <class T, class Row>
class DynamicScroll {
public:
    // Set this before Initiate, which copies it to the layout group; the length sums below use it
    // too.
    float spacing = 15;
    bool centralizeOnStop = false;
    Action<Vec2> OnDragEvent;  // the list moved by that
    pooling::Pooling<Row> objectPool;

    DynamicScroll() = default;
    // The callbacks given to the view and the rows hold the address of this object, so it must not
    // be copied.
    DynamicScroll(const DynamicScroll&) = delete;
    ~DynamicScroll() { Leave(); }

    void Initiate(const Ref<DynamicScrollRect>& scrollRect, std::vector<T> list, int startIndex,
                  const Ref<SceneObject>& objReference, bool createMoreIfNeeded = true, int forceAmount = 0) {
        if (!scrollRect || !scrollRect->content) throw Error("a list needs a scroll view");
        if (!objReference) throw Error("a list needs a template for its rows");
        // Lets go of the former view first, so that a second Initiate leaves no listeners behind
        // there.
        Leave();
        view = scrollRect;
        if (auto group = view->content->object().template Get<LineGroup>()) {
            group->spacing = spacing;
            group->Changed();
        }
        objectPool.createMoreIfNeeded = createMoreIfNeeded;
        objectPool.Initialize(forceAmount, objReference, &view->content->object(), false);
        view->onItemUpdated = [this](SceneObject& row, int index) { Fill(*row.Get<Row>(), index); };
        changeListener = view->onChange.Add([this](Vec2) { OnScroll(); });
        stopListener = view->onStopMoving.Add([this] {
            if (centralizeOnStop && centralized) MoveToIndex(centralized->CurrentIndex, 0.2f);
        });
        ChangeList(std::move(list), startIndex);
    }

    // From that entry on, or from where it stands.
    void ChangeList(std::vector<T> list, int startIndex = -1) {
        // Read before the rows are released, while the view still knows where it stands.
        if (startIndex < 0) startIndex = view->firstIndex();
        infoList = std::move(list);
        view->StopGlide();
        for (auto& row : objectPool) objectPool.Release(row);
        MakeRows();
        view->ShowEntry(startIndex);
        // MakeRows measured the first entries; those around startIndex may be shorter and need
        // more rows.
        CoverWindow();
        // Throws away the way made by the jump, so that the next OnDragEvent does not report it.
        view->TakeWayMoved();
        Centralize();
    }

    // Glides until that entry stands in the middle: in all, or for each entry on the way, that many seconds.
    void MoveToIndex(int index, std::optional<float> totalTime, std::optional<float> timePerElement = {}) {
        if (!totalTime && !timePerElement)
            throw Error("Either send totalTime or timePerElement to make MoveToIndex work.");
        if (infoList.empty()) return;
        index = std::clamp(index, 0, int(infoList.size()) - 1);
        // Counted from the centralized row, or from 0 without one: from 3 to 8 at 0.1 seconds an
        // entry, the glide takes 0.5.
        int way = std::abs((centralized ? centralized->CurrentIndex : 0) - index);
        view->GlideTo(index, totalTime ? *totalTime : *timePerElement * float(way));
    }

    Ref<DynamicScrollRect> scrollView() const { return view; }
    Ref<Row> CentralizedObject() const { return centralized; }
    // The upper row or the right one, and the other end.
    Ref<Row> GetHighest() const { return RowAt(view->isVertical()); }
    // Entry 0 is at the top of a vertical list, but the highest index is at the right of a
    // horizontal one, so the direction decides which end is meant.
    Ref<Row> GetLowest() const { return RowAt(!view->isVertical()); }

private:
    void Fill(Row& row, int index) {
        row.CurrentIndex = index;
        // A row calls this when its size has changed, so that the window stays covered.
        row.refreshListAction = [this] { CoverWindow(); };
        // A reused row may still be marked as the middle one from its former entry; Centralize
        // marks it again if it is.
        row.OnObjectIsNotCentralized();
        row.UpdateScrollObject(infoList[size_t(index)], index);
    }

    void MakeRows() {
        // The bool serves as an index into sizes: 0 is x, 1 is y.
        int axis = view->isVertical(), count = 0;
        float window = view->object().rect()->MeasuredSize()[axis], length = 0;
        // With a window of 600 and rows of 85 plus a spacing of 15, this stops at 12 rows, or
        // earlier when the list ends.
        for (; count < int(infoList.size()) && length < 2 * window; ++count) {
            auto row = objectPool.Collect();
            // The pool may have no row to give; the list then makes do with those it has.
            if (!row) break;
            row->object().SetLast();
            Fill(*row, count);
            length += row->rectTransform()->MeasuredSize()[axis] + spacing;
        }
        view->OnStart(count, int(infoList.size()));
        view->SetEnabled(length > window);
    }

    // Rows that have come to be shorter than the first ones need more of their kind; longer ones may need scrolling.
    void CoverWindow() {
        int axis = view->isVertical();
        float window = view->object().rect()->MeasuredSize()[axis], length = 0;
        float longest = 0;  // it may be the one that leaves the window next
        auto count = [&](auto& row) {
            float step = row->rectTransform()->MeasuredSize()[axis] + spacing;
            length += step;
            longest = std::max(longest, step);
        };
        for (auto& row : objectPool.GetAllWithState(true)) count(row);
        // The rest must cover the window even once the longest row is taken away. With a window of
        // 600, five steps of 100 and one of 300 leave 500, so another row is added.
        while (length - longest < window && view->lastIndex() < int(infoList.size())) {
            auto row = objectPool.Collect();
            if (!row) break;
            view->AddRow(row->object());
            count(row);
        }
        // Rows that fit the window are not enough to stop scrolling while some entries have no
        // row.
        view->SetEnabled(length > window || view->viewCount() < int(infoList.size()));
    }

    void OnScroll() {
        OnDragEvent(view->TakeWayMoved());
        // Comes before Centralize, so that rows just added are considered for the middle as well.
        CoverWindow();
        Centralize();
    }

    void Centralize() {
        Vec2 middle = view->object().rect()->WorldBox().center();
        auto off = [&](auto& row) { return glm::distance(row->rectTransform()->WorldBox().center(), middle); };
        auto rows = objectPool.GetAllWithState(true);
        auto nearest = std::ranges::min_element(rows, {}, off);
        Ref<Row> now = nearest == rows.end() ? Ref<Row>() : *nearest;
        // The same row is told again if it has lost its mark, as happens when Fill gives it
        // another entry.
        if (now == centralized && (!now || now->IsCentralized)) return;
        if (centralized) centralized->OnObjectIsNotCentralized();
        centralized = now;
        if (centralized) centralized->OnObjectIsCentralized();
    }

    Ref<Row> RowAt(bool first) const {
        auto rows = objectPool.GetAllWithState(true);
        // An empty list has no ends, and minmax_element must not be dereferenced for it.
        if (rows.empty()) return {};
        auto [low, high] = std::ranges::minmax_element(rows, {}, [](auto& row) { return row->CurrentIndex; });
        return first ? *low : *high;
    }

    // The view and its rows can outlive this object, so each callback that points back to it has
    // to be taken away.
    void Leave() {
        if (!view) return;
        for (auto& row : objectPool)
            if (row) row->refreshListAction = {};
        view->onItemUpdated = {};
        view->onChange.Remove(changeListener);
        view->onStopMoving.Remove(stopListener);
    }

    Ref<DynamicScrollRect> view;
    std::vector<T> infoList;
    Ref<Row> centralized;
    int changeListener = 0, stopListener = 0;
};
