#pragma once
#include "facts/match/DataManager.h"
#include "runtime/object/Action.h"
#include "ui/UIBase.h"

class Button;
class Slider;
class Text;
class UnitItemUI;

// The account's level, the experience that a match brought, and how its missions went.
class MatchResultExpPageUI : public UIBase {
public:
    void Apply(const Match::DataManager& match);  // nothing before the service has answered

    Action<> onOpenAccountExpBox;

protected:
    void OnCreated() override;

private:
    void ApplyMyExp();
    void ApplyAddExp(const Match::GameReward& reward);
    void ApplyMission();
    void ShowNextLevel();
    void OnClickDetailExp();
    void OnClickDetailMission();

    Ref<Text> label_Level, label_ExpValue;
    Ref<Slider> sprite_ExpBar;
    Ref<Text> label_AddExp, label_NoExp;
    Ref<SceneObject> go_AddExpValueGroup, go_AddExpEmptyGroup;
    Ref<Text> label_TotalMission, label_PassMission;
    Ref<SceneObject> go_MissionValueGroup, go_MissionEmptyGroup;
    Ref<Button> button_Detail_LB;
    Ref<SceneObject> go_NextLevel;  // where a game has no goals: what the next level brings
    Ref<Text> label_NextLevel, label_Opens;
    Ref<UnitItemUI> unit_Gift;
    Match::GameSubMode subMode{};
    Match::PlayType playType{};

    FIELDS(UIBase, label_Level, label_ExpValue, sprite_ExpBar, label_AddExp, label_NoExp, go_AddExpValueGroup,
           go_AddExpEmptyGroup, label_TotalMission, label_PassMission, go_MissionValueGroup, go_MissionEmptyGroup,
           button_Detail_LB, go_NextLevel, label_NextLevel, label_Opens, unit_Gift)
    METHODS(OnClickDetailExp, OnClickDetailMission)
};
