#pragma once
#include "facts/championship/data/ChampionshipData.h"
#include "runtime/object/Action.h"
#include "ui/UIBase.h"

class Button;
class ChampionshipScheduleUserUI;

// A match in the bracket. A tap on it tells more.
class ChampionshipScheduleMatchUI : public UIBase {
public:
    void Apply(const Championship::ChampionshipData& data, const Shared<Championship::RoundMatch>& match);
    void SetSelect(bool value);
    const Shared<Championship::RoundMatch>& match() const { return roundMatch; }

    Action<Ref<ChampionshipScheduleMatchUI>> onSelect;

private:
    void OnClickItem();

    Ref<Button> button_Object;
    std::array<Ref<ChampionshipScheduleUserUI>, 2> ui_Users;  // the top and the bottom one
    Ref<SceneObject> go_Select;
    Shared<Championship::RoundMatch> roundMatch;

    FIELDS(UIBase, button_Object, ui_Users, go_Select)
    METHODS(OnClickItem)
};
