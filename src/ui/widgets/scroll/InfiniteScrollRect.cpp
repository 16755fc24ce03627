/*
 * Shows a long list through a few rows, which hold the entries from firstEntry up to, but not
 * including, lastEntry. When the list moves, the recycling base brings a row round and calls
 * Renew, which moves both bounds by one and has onItemUpdated fill the row. MoreEntries says how
 * much is left at either end, and HasMore, ContentBox and Skip rely on it. OnStart has to set the
 * counts first.
 */
#include "ui/widgets/scroll/InfiniteScrollRect.h"

#include "runtime/object/Reflect.h"
#include "runtime/ui/LayoutRect.h"

COMPONENT(InfiniteScrollRect)

void InfiniteScrollRect::OnStart(int initCount, int totalCount) {
    views = initCount;
    total = totalCount;
    OnStartPage(0);
    rows.clear();
    if (!content) return;
    for (auto& row : content->object().children())
        if (row->Active()) rows.push_back(row.get());
}

void InfiniteScrollRect::AddRow(SceneObject& row) {
    const bool atEnd = total < 0 || lastEntry < total;
    row.SetSiblingIndex(atEnd ? ~size_t(0) : 0);
    rows.push_back(&row);
    ++views;
    Renew(row, atEnd);
    // Renew has moved both bounds, but a row was added and none left the other end, so that bound
    // goes back: 0 to 5 becomes 1 to 6, then 0 to 6. A row put in front also needs the shift, to
    // hold the others in place.
    if (atEnd)
        --firstEntry;
    else
        ++lastEntry, Shift(-Step(row));
}

void InfiniteScrollRect::ResetPosition() {
    if (!content) return;
    StopMovement();
    Shift(Along(ViewBox()).start - Rows().start);
    OnStartPage(0);
    for (int i = 0; i < int(rows.size()); ++i) {
        if (!rows[size_t(i)]) continue;
        rows[size_t(i)]->SetSiblingIndex(size_t(i));
        if (total < 0 || i < total) onItemUpdated(*rows[size_t(i)], i);
    }
}

bool InfiniteScrollRect::isRecycling() const {
    return content && views > 0 && content->object().childCount() >= size_t(views);
}

float InfiniteScrollRect::AverageStep() const { return (Rows().length() + Spacing()) / float(views); }

float InfiniteScrollRect::WayTo(int entry, bool toMiddle) const {
    Span view = Along(ViewBox());
    float at = Rows().start, length = AverageStep();
    if (entry < firstEntry || entry >= lastEntry) {
        at += float(entry - firstEntry) * length;
    } else {
        int before = entry - firstEntry;
        for (auto& row : content->object().children()) {
            if (!row->Active()) continue;
            length = Step(*row);
            if (before-- == 0) break;
            at += length;
        }
    }
    // The length includes the spacing, which is taken off to find the middle of the row itself.
    return toMiddle ? at + (length - Spacing()) / 2 - (view.start + view.end) / 2 : at - view.start;
}

void InfiniteScrollRect::ShowEntry(int entry, float way) {
    if (!isRecycling()) return;
    StopMovement();
    entry = std::clamp(entry, 0, std::max(total - 1, 0));
    // The first pass may go by the average row length; the second corrects it with the real ones.
    for (int i = 0; i < 2; ++i) ScrollBy(WayTo(entry) - way);  // once it has a row its place is known
}

int InfiniteScrollRect::MoreEntries(bool atEnd) const {
    if (!isRecycling()) return 0;
    if (total < 0) return 1 << 20;
    return std::max(atEnd ? total - lastEntry : firstEntry, 0);
}

Box InfiniteScrollRect::ContentBox() const {
    Box box = ScrollRect::ContentBox();
    if (!isRecycling()) return box;
    float step = AverageStep(), before = float(MoreEntries(false)) * step, after = float(MoreEntries(true)) * step;
    if (isVertical()) {
        // Up is positive, so the entries before the rows lie above them.
        box.max.y += before;
        box.min.y -= after;
    } else {
        box.min.x -= before;
        box.max.x += after;
    }
    return box;
}

void InfiniteScrollRect::Renew(SceneObject& row, bool atEnd) {
    int by = atEnd ? 1 : -1;
    firstEntry += by;
    lastEntry += by;
    onItemUpdated(row, atEnd ? lastEntry - 1 : firstEntry);
    if (atEnd && lastEntry >= total) onEndScroll();
}

// A jump through a long list fills each row once.
float InfiniteScrollRect::Skip(float gap, bool atEnd) {
    float step = isRecycling() ? AverageStep() : 0;
    if (step <= 0) return gap;
    // With steps of 100, a gap of 2000, 6 views and entries enough, 20 are wanted and 14 skipped.
    // The shift of 1400 leaves a gap of 600 for the 6 rows to fill.
    int wanted = std::min(int(std::ceil(gap / step)), MoreEntries(atEnd)), skipped = wanted - views;
    if (skipped <= 0) return gap;
    int by = atEnd ? skipped : -skipped;
    firstEntry += by;
    lastEntry += by;
    Shift(float(by) * step);
    return gap - float(skipped) * step;
}
