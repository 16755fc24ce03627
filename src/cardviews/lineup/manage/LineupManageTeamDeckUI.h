#pragma once
#include <span>

#include "cards/teamdeck/TeamDeckData.h"
#include "runtime/object/Action.h"
#include "ui/UIBase.h"

class BuffStatItemUI;
class Button;
class Image;
class Text;
class Toggle;
class UnitTeamDeckUI;

// A deck slot of the team: its deck and who gains from it, or why there is none.
class LineupManageTeamDeckSlotUI : public UIBase {
public:
    void Apply(const TeamDeckData& slot);
    void Refresh();  // hides the bonus
    void OnClickDetailBox();

private:
    Ref<UnitTeamDeckUI> unitTeamDeck;
    Ref<Text> txtContent, txtSlotName, txtSlotDesc;
    Ref<SceneObject> goDetail, goStats;
    Ref<Image> imgDetail;
    Ref<BuffStatItemUI> buffStatItem;
    TeamDeckData teamDeckInfo;

    FIELDS(UIBase, unitTeamDeck, txtContent, txtSlotName, txtSlotDesc, goDetail, goStats, imgDetail, buffStatItem)
    METHODS(OnClickDetailBox)
};

// The team's decks on the lineup screen.
class LineupManageTeamDeckUI : public UIBase {
public:
    void Apply(std::span<const TeamDeckData> slots);
    void Refresh();                 // as it is at first: no bonus open, no cards marked
    bool GetSelectSubject() const;  // cards are to show which decks they count for
    void OnApplyNoSelect(bool canSetUp);

    Action<bool> onClickSubject;
    Action<> onShortCutTeamDeck;

private:
    void OnClickSubject(bool isOn);
    void OnShortCutTeamDeck() { onShortCutTeamDeck(); }

    std::vector<Ref<LineupManageTeamDeckSlotUI>> teamDeckSlot;
    Ref<Toggle> togSubject;
    Ref<SceneObject> goCheckText;
    Ref<Button> btnSetup;

    FIELDS(UIBase, teamDeckSlot, togSubject, goCheckText, btnSetup)
    METHODS(OnClickSubject, OnShortCutTeamDeck)
};
