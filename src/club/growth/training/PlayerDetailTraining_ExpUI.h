#pragma once
#include "cards/club/MyClubInfo.h"
#include "club/growth/training/PlayerDetailTrainingBoxUI.h"
#include "club/scene/MyClubSubScene.h"

class Slider;
class UnitPoolUI;

// A card's experience and trainings, with the buttons for its next step. Its owner sends what the player confirms.
class PlayerDetailTraining_ExpUI : public UIBase {
public:
    void Apply(const Shared<PlayerBase>& card);  // hides without one that belongs to a club

    Action<Shared<PlayerBase>> onClickExp;
    PlayerDetailTrainingBoxUI::OnTraining onClickTraining;
    Action<Shared<PlayerBase>, int> onClickUpgrade;
    Action<MyClubSubSceneType> onClickMove;

private:
    void SetExp(const MyClub::Training& training);
    void SetTraining(const MyClub::Training& training);
    void OnClickExp();
    void OnClickTraining();
    void OnClickUpgrade();

    Ref<Slider> slider_CurExp;
    Ref<UnitPoolUI> uiPips;
    Ref<Text> label_CurExp, label_ReaminExp, label_Ways, label_TrainingCount, label_Desc;
    Ref<Button> button_Exp, button_Training, button_Upgrade;
    Shared<PlayerBase> pBase;

    FIELDS(UIBase, slider_CurExp, uiPips, label_CurExp, label_ReaminExp, label_Ways, label_TrainingCount, label_Desc,
           button_Exp, button_Training, button_Upgrade)
    METHODS(OnClickExp, OnClickTraining, OnClickUpgrade)
};
