/*
 * Declares a page that is opened and closed through static calls and drives its panels from one
 * current grade, which is kept in gradeChangeUI and not here.
 */
#pragma once
#include "ui/UIBase.h"

class BuffStatItemUI;
class Button;
class Dropdown;
class TeamDeckAppliedUI;
class TeamDeckDescriptorUI;
class TeamDeckGradeChangeUI;
class TeamDeckSlot;
class TeamDeckStorageItem;
class TeamDeckViewerUI;
class Text;
class Toggle;

// Lets choose the deck for one slot. It stays open until the service has agreed.
class TeamDeckSettingBoxUI : public UIBase {
public:
    struct SetInfo {
        // Must be set and must outlive the open page, since each change of grade asks the slot
        // whether it takes the deck.
        const TeamDeckSlot* teamDeckSlot = nullptr;
        Action<int> onEquip;  // with the deck's id
    };

    // Drops the info if the page can't be opened.
    static void Open(SetInfo info);
    static void Close();

    void Init() override;
    void OnBackKey() override { SetActive(false); }

private:
    void Apply();
    // Refills the lower dropdown, hides it if the parent has no children, and filters by the first
    // entry.
    void ApplySubDropdownList(int parentTID);
    void OnChangeGrade();
    // Shows either the cards or the description, never both.
    void ShowCentre();
    // Returns the id of a text, not the text itself.
    int HintFor(const TeamDeckStorageItem& deck) const;

    void OnMainDropdownChanged(int index);
    void OnSubDropdownChanged(int index);
    void OnToggleAppliedViewOption(bool);
    void OnClickSetting();
    void ClosePopup();

    Ref<TeamDeckViewerUI> viewerUI;
    Ref<TeamDeckGradeChangeUI> gradeChangeUI;
    Ref<TeamDeckDescriptorUI> descriptorUI;
    Ref<TeamDeckAppliedUI> appliedUI;
    Ref<BuffStatItemUI> buffstatUI;
    Ref<Dropdown> dropdown_Main, dropdown_Sub;
    Ref<Toggle> toggle_View_Applied_Option;
    Ref<Text> text_Applied, text_Hint;
    Ref<Button> button_Equip;
    // Replaced as a whole by each Open that succeeds.
    SetInfo setInfo;
    std::vector<int> filterSubIndices;  // the categories behind the lower dropdown

    FIELDS(UIBase, viewerUI, gradeChangeUI, descriptorUI, appliedUI, buffstatUI, dropdown_Main, dropdown_Sub,
           toggle_View_Applied_Option, text_Applied, text_Hint, button_Equip)
    METHODS(OnMainDropdownChanged, OnSubDropdownChanged, OnToggleAppliedViewOption, OnClickSetting, ClosePopup)
};
