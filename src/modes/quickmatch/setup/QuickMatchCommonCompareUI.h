#pragma once
#include "facts/quickmatch/QuickMatchInfo.h"
#include "ui/controls/BarGraph.h"
#include "ui/widgets/UnitChoiceUI.h"
#include "ui/widgets/cards/UnitTeamUI.h"

// What stands between the two sides: where and how long they play, how they compare, and who is at home.
class QuickMatchCommonCompareUI : public UIBase {
public:
    void Init() override;
    void ShowSettings(bool isKnown);
    void Refresh_GameSetting(const QuickMatch::MatchInfo& match, bool isAbleChange);
    void Clear_GameSetting(PlayRuleType length);  // only that is known, and may be changed
    void Refresh_Compare(const Shared<Roster>& away, const Shared<Roster>& home);  // hidden without both
    void Refresh_FieldSelect(FieldType mine);                                      // hidden for Max, against a person

    Action<int> onChangeInning;  // the play type; the match has it already
    Action<FieldType> onChangeField;

private:
    void OnSelectInning(PlayRuleType rule);

    Ref<SceneObject> go_Unselected, go_Selected, go_Compare, go_FieldSelect;
    std::vector<Ref<SceneObject>> settings;  // the park, and the length
    Ref<UnitTeamUI> uiTeam_Stadiun;
    Ref<Text> label_Weather, label_Time, label_Inning, label_Rule;
    std::vector<Ref<BarGraph>> uiGraphAway, uiGraphHome;
    std::vector<Ref<UnitChoiceUI>> inningButtons;  // by PlayRuleType
    std::vector<Ref<UnitChoiceUI>> fieldButtons;   // by FieldType

    FIELDS(UIBase, go_Unselected, go_Selected, go_Compare, go_FieldSelect, settings, uiTeam_Stadiun, label_Weather,
           label_Time, label_Inning, label_Rule, uiGraphAway, uiGraphHome, inningButtons, fieldButtons)
};
