#pragma once
#include "facts/missions/Hof.h"
#include "missions/box/MissionUI.h"

class Button;
class HofListUI;
class Text;
class UnitTabListExUI;

// The hall of fame in the mission box: a page of records at a time, of all time or of the last season.
class HofUI : public MissionUI {
public:
    void Init() override;
    void Apply(int subTab) override;
    void Refresh() override;

    void Enter();  // asks for its first page, and for the player's own records
    void OnSelectTotal() { Load(currContentIndex, Hof::RecordType::Total); }
    void OnSelectWeek() { Load(currContentIndex, Hof::RecordType::PrevSeason); }

private:
    void Load(int contentIndex, Hof::RecordType recordType);
    void FilterItemUIs(int subCategoryIndex);
    void OnSelectTopperTab(int slot);
    void OnDisablePageButton(bool isFirstPage, bool isLastPage);
    void OnClickLeftInTopperTab();
    void OnClickRightInTopperTab();

    Ref<Text> text_ListTitle, text_Empty, text_Notice;
    Ref<Button> button_Left, button_Right;
    Ref<UnitTabListExUI> topTabListUI;
    Ref<HofListUI> hofListUI;
    int currContentIndex = 0;
    Hof::RecordType currRecordType = Hof::RecordType::Total;

    FIELDS(MissionUI, text_ListTitle, text_Empty, text_Notice, button_Left, button_Right, topTabListUI, hofListUI)
    METHODS(OnClickLeftInTopperTab, OnClickRightInTopperTab)
};
