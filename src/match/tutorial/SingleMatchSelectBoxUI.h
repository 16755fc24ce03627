/*
 * Declares a box of up to two steps: three mode buttons, then a slider for the number of matches.
 * The caller puts its callbacks into a MatchSelectInfo, passes that to Open and receives the
 * choice through onMatchStat. The box works on a copy, so what the caller changes in its own
 * object afterwards doesn't reach it.
 */
#pragma once
#include "match/tutorial/MatchSelectInfo.h"
#include "runtime/object/Record.h"
#include "ui/UIBase.h"

class Button;
class PopupFrameUI;
class Slider;
class Text;
class UnitItemUI;
class UnitStringUI;

// Asks how a match is to be played: by hand, in highlights or at once. For tickets it then asks how many in a row.
class SingleMatchSelectBoxUI : public UIBase {
public:
    // One mode button's changing parts: the mark of the choice and the ticket with its count.
    class ButtonItem : public Record {
    public:
        void Apply(const MatchSelectInfo& info, Match::PlayType own) const;

        Ref<SceneObject> go_Select;
        Ref<UnitItemUI> unit_ItemUI;
        Ref<Text> text_ItemCount;

        FIELDS(Record, go_Select, unit_ItemUI, text_ItemCount)
    };

    static Ref<SingleMatchSelectBoxUI> Open(const MatchSelectInfo& info);
    // Gives a default MatchSelectInfo when the box can't be found.
    static MatchSelectInfo GetSetInfo();  // as it was left
    static void Close();

    void Init() override;
    void Apply(const MatchSelectInfo& info);
    // Backing out only hides the box: onMatchStat isn't called, so the caller hears nothing.
    void OnBackKey() override { SetActive(false); }

private:
    void ShowStep(bool isCount);
    void Choose(Match::PlayType type);
    void TakeCount();

    void OnClick_Action() { Choose(Match::PlayType::Play); }
    void OnClick_Highlight() { Choose(Match::PlayType::Simulation); }
    void OnClick_Quick() { Choose(Match::PlayType::Quick); }
    void OnChangeValue_Slider();
    void OnClickOK();
    void OnClickClose() { SetActive(false); }
    void OnClickShopOpen();
    void OnOkSound();
    void OnCancelSound();
    void OnSelectSound();

    Ref<PopupFrameUI> frameUI;
    Ref<UnitStringUI> unit_Strings;
    // ShowStep keeps exactly one of these two active.
    Ref<SceneObject> go_MainGroup, go_SliderGroup;
    Ref<Button> button_Start, button_Shop;
    ButtonItem button_Action, button_Highlight, button_Quick;
    Ref<UnitItemUI> unit_Item;
    Ref<Slider> slider_Count;
    Ref<Text> text_CountDesc;
    // Holds the callbacks too, so a choice changes single fields and leaves the rest as Apply took
    // it.
    MatchSelectInfo setInfo;
    bool isNextStep = false;  // the count is still to be asked
    // False while Apply fills the widgets; slider events count only when it is true.
    bool isInit = false;

    FIELDS(UIBase, frameUI, unit_Strings, go_MainGroup, go_SliderGroup, button_Start, button_Shop, button_Action,
           button_Highlight, button_Quick, unit_Item, slider_Count, text_CountDesc)
    METHODS(OnClick_Action, OnClick_Highlight, OnClick_Quick, OnChangeValue_Slider, OnClickOK, OnClickClose,
            OnClickShopOpen, OnOkSound, OnCancelSound, OnSelectSound)
};
