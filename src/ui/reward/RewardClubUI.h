#pragma once
#include "ui/reward/RewardStepUI.h"

class Text;
class UnitTeamUI;

// A club at the end of a series. Only who has won is given light and confetti.
class RewardClubUI : public RewardStepUI {
public:
    struct SetInfo : Words {
        bool isValid() const { return teamTID > 0; }

        int teamTID = 0;
        bool isWon = false;
        std::string score, next;  // in games, and what comes after
    };

    void Apply(const SetInfo& setInfo);

protected:
    void OnShown() override;

private:
    Ref<UnitTeamUI> unit_Team;
    Ref<Text> label_Score, label_Next;
    Ref<SceneObject> go_Light, go_Confetti;

    FIELDS(RewardStepUI, unit_Team, label_Score, label_Next, go_Light, go_Confetti)
};
