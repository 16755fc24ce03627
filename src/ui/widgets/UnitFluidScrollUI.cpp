/*
 * Fills one of two scroll groups with choices, the limited one for up to five and the infinite one
 * beyond that, and follows its snap to learn which choice is in the middle. Apply stores the data,
 * makes the rows and resets to the default. From then on a page change, also one started by a
 * touched row or a key, arrives at OnPageChanged, which selects the row and calls onChanged. While
 * isResetting is set, page changes are ignored there.
 */
#include "ui/widgets/UnitFluidScrollUI.h"

#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/PageSnap.h"
#include "runtime/ui/ScrollRect.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"
#include "ui/widgets/UnitScrollRectUI.h"

RECORD(UnitFluidScrollUI::ScrollUI)
COMPONENT(UnitFluidScrollUI)

void UnitFluidScrollUI::Init() {
    // Apply calls this each time, and a second subscription would handle every page change twice.
    if (isInit) return;
    isInit = true;
    for (auto* list : {&limitScrollUI, &infinityScrollUI})
        if (list->scrollSnap) list->scrollSnap->onPageChanging.Add(Bind(this, &UnitFluidScrollUI::OnPageChanged));
}

void UnitFluidScrollUI::Apply(const SetInfo& newInfo) {
    Init();
    setInfo = newInfo;
    UIUtil::SetActive(frame_Blokcing, setInfo.isScrollBlock);
    UIUtil::SetText(text_HeadTitle, setInfo.headTitle);
    UIUtil::SetActive(limitScrollUI.scrollGroup, !isInfinite());
    UIUtil::SetActive(infinityScrollUI.scrollGroup, isInfinite());
    MakeRows();
    Reset();
}

void UnitFluidScrollUI::MakeRows() {
    lstScrollItem.clear();
    selected = {};
    auto& rows = Shown().scrollRectUI;
    if (!rows) return;
    rows->RemoveAll();
    for (auto& option : setInfo.lstDetailItem) {
        auto row = rows->AddItem<UnitFluidScrollItemUI>();
        if (!row) return;
        using enum UnitFluidScrollItemUI::State;
        row->Apply(int(lstScrollItem.size()));
        row->Apply(option.text, option.UID, option.itemType, option.moneyType,
                   option.isDisable ? Disable : NonSelected);
        // The sibling index is read at the click, not when the row is made, as the rows may stand
        // in another order by then.
        row->onClick = Bind(this, [this, row] { Shown().scrollSnap->GoToPage(int(row->object().SiblingIndex())); });
        lstScrollItem.push_back(row);
    }
}

void UnitFluidScrollUI::Reset() {
    auto& snap = Shown().scrollSnap;
    if (!snap || lstScrollItem.empty()) return;
    // Counted from 1 and clamped to the rows: 3 gives row 2, 0 gives row 0, and 9 with five rows
    // gives row 4.
    auto& start = lstScrollItem[std::min(size_t(std::max(setInfo.defaultIndex - 1, 0)), lstScrollItem.size() - 1)];
    isResetting = true;
    snap->Initialize();
    snap->GoToPage(int(start->object().SiblingIndex()), true);
    isResetting = false;
    // Selected directly, so onChanged is not called for the choice the wheel begins with.
    Select(start);
}

void UnitFluidScrollUI::OnPageChanged(int page) {
    auto& rows = Shown().scrollRectUI;
    auto item = rows && !isResetting ? rows->FindItem<UnitFluidScrollItemUI>(page) : nullptr;
    if (!item || item == selected) return;
    Select(item);
    setInfo.onChanged(item);
}

// What can't be chosen is never lit, unless the wheel begins there.
void UnitFluidScrollUI::Select(const Ref<UnitFluidScrollItemUI>& item) {
    using enum UnitFluidScrollItemUI::State;
    auto show = [](UnitFluidScrollItemUI& row, UnitFluidScrollItemUI::State state) {
        row.SetState(state);
        row.ApplyColor();
    };
    // MakeRows empties selected, so this is true for the first choice after new rows were made.
    bool isFirst = !selected;
    if (selected && selected->state() != Disable) show(*selected, NonSelected);
    if (isFirst || item->state() != Disable) show(*item, Selected);
    // A disabled row becomes the selected one too, so a caller of selectedItemUI() has to look at
    // its state().
    selected = item;
}

bool UnitFluidScrollUI::OnKey(std::string_view key, bool, bool) {
    if (key != "Up" && key != "Down") return false;
    auto& snap = *Shown().scrollSnap;
    key == "Up" ? snap.PreviousPage() : snap.NextPage();
    return true;
}

// A wheel that opens makes no sound.
void UnitFluidScrollUI::OnPlaySoundSelect() {
    if (!isResetting) AppSound::PlayUISound(UIEffectSound::Select);
}
