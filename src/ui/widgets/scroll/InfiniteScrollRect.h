#pragma once
#include "runtime/object/Event.h"
#include "ui/widgets/scroll/RecyclingScrollRect.h"

// A list of any length with only as many rows as its window needs. Those that come in ask to be filled:
//
//     infiniteScroll->OnStart(rowCount, int(mails.size()));
//     infiniteScroll->onItemUpdated = Bind(this, &MailBoxUI::OnRow);  // void OnRow(SceneObject& row, int index)
//
// UnitScrollRectUI::ShowList does all of that.
class InfiniteScrollRect : public RecyclingScrollRect {
public:
    // The rows that stand in the list show the first entries. A total below 0: there is no end either way.
    void OnStart(int initCount, int totalCount);
    void Resize(int totalCount) { total = totalCount; }
    void OnStartPage(int index) { OnStartPage(index, index + views); }  // it is filled from there on
    void OnStartPage(int first, int last) {
        firstEntry = first;
        lastEntry = last;
    }
    void AddRow(SceneObject& row);  // one more, for the entry after those shown, or before them
    void ResetPosition();           // back to the start, and all rows are filled anew
    // It comes first, or so far from the start of the window, or as near to that as the end of the list allows.
    void ShowEntry(int entry, float way = 0);
    // From the start of the window to that entry, or from middle to middle; guessed while it has no row.
    float WayTo(int entry, bool toMiddle = false) const;

    Action<SceneObject&, int> onItemUpdated;  // that row is to show that entry
    Event<> onEndScroll;                      // the last entry came in

    int viewCount() const { return views; }
    int totalCount() const { return total; }
    int firstIndex() const { return firstEntry; }
    int lastIndex() const { return lastEntry; }  // one after the last one shown

protected:
    Box ContentBox() const override;  // of the whole list, so that it ends where its entries do
    bool HasMore(bool atEnd) const override { return MoreEntries(atEnd) > 0; }
    void Renew(SceneObject& row, bool atEnd) override;
    float Skip(float gap, bool atEnd) override;

private:
    float AverageStep() const;
    bool isRecycling() const;
    int MoreEntries(bool atEnd) const;

    int views = 0, total = 0, firstEntry = 0, lastEntry = 0;
    std::vector<Ref<SceneObject>> rows;  // in their first order

    FIELDS(RecyclingScrollRect, onEndScroll)
};
