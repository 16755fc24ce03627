#pragma once
#include "cardviews/lineup/list/BaseLineupCardUI.h"

class Text;
class UILabel;
class UnitTeamUI;

// Three lights on a card: the deck slots that it counts for.
class LineupManageTeamDeckItemUI : public UIBase {
public:
    void Apply(const PlayerBase& card);

private:
    std::vector<Ref<SceneObject>> lights;

    FIELDS(UIBase, lights)
};

// A card of the lineup screen, with its place in the team.
class LineupManageCardUI : public BaseLineupCardUI {
public:
    static constexpr int noLimit = -1;

    void Apply(const LineupUI::SetInfo& info, const Shared<PlayerBase>& card, bool isUseTeamDeck);
    void SetCard() override;
    void SetPicked(bool value);  // the frame, and its number lights up
    void SetActiveTeamDeck(bool value);
    void SetLimit(int overall, int kind);  // a card must be above both
    bool isWithinLimits() const;

private:
    void ShowPlace();
    void CheckInValid();

    Ref<UILabel> txtBattingNo, txtPosition, txtDifference;
    Ref<UnitTeamUI> unitTeam;
    Ref<SceneObject> goPlace, goStarter;
    Ref<LineupManageTeamDeckItemUI> teamDeckItem;
    bool hasTeamDeck = false;
    int limitOVR = noLimit, limitKind = noLimit;

    FIELDS(BaseLineupCardUI, txtBattingNo, txtPosition, txtDifference, unitTeam, goPlace, goStarter, teamDeckItem)
};
