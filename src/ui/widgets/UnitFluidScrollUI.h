#pragma once
#include "runtime/object/Record.h"
#include "runtime/ui/Touches.h"
#include "ui/widgets/UnitFluidScrollItemUI.h"

class PageSnap;
class UnitScrollRectUI;

// A wheel of choices: the one in its middle is chosen. Up to five have a first and a last one, more go round. A touch
// on a choice brings it there, and so do the arrow keys.
class UnitFluidScrollUI : public UIBase, public KeyTarget {
public:
    static constexpr size_t LIMITED_MAX_ITEM_COUNT = 5;
    using ItemType = UnitFluidScrollItemUI::ItemType;

    struct DetailItem {
        std::string text;
        int UID = 0;  // what the caller knows it by
        ItemType itemType = ItemType::Default;
        MoneyType moneyType = MoneyType::NoCost;
        bool isDisable = false;
    };
    struct SetInfo {
        int defaultIndex = 1;  // counted from 1
        bool isScrollBlock = false;
        std::string headTitle;
        std::vector<DetailItem> lstDetailItem;
        Action<const Ref<UnitFluidScrollItemUI>&> onChanged;
    };

    void Init() override;
    void Apply(const SetInfo& newInfo);
    void Reset();  // to the choice it began with
    Ref<UnitFluidScrollItemUI> selectedItemUI() const { return selected; }
    bool isInfinite() const { return setInfo.lstDetailItem.size() > LIMITED_MAX_ITEM_COUNT; }
    void OnPlaySoundSelect();
    bool OnKey(std::string_view key, bool control, bool shift) override;

private:
    class ScrollUI : public Record {
    public:
        Ref<SceneObject> scrollGroup;
        Ref<PageSnap> scrollSnap;
        Ref<UnitScrollRectUI> scrollRectUI;

        FIELDS(Record, scrollGroup, scrollSnap, scrollRectUI)
    };
    ScrollUI& Shown() { return isInfinite() ? infinityScrollUI : limitScrollUI; }
    void MakeRows();
    void OnPageChanged(int page);
    void Select(const Ref<UnitFluidScrollItemUI>& item);

    Ref<Text> text_HeadTitle;
    Ref<SceneObject> frame_Blokcing;
    ScrollUI limitScrollUI, infinityScrollUI;
    Ref<UnitFluidScrollItemUI> selected;
    std::vector<Ref<UnitFluidScrollItemUI>> lstScrollItem;
    SetInfo setInfo;
    bool isInit = false, isResetting = false;

    FIELDS(UIBase, text_HeadTitle, frame_Blokcing, limitScrollUI, infinityScrollUI)
    METHODS(OnPlaySoundSelect)
};
