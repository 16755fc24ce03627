#pragma once
#include "runtime/object/Action.h"
#include "runtime/object/Shared.h"
#include "ui/UIBase.h"

class PlayerBase;
class PlayerCard_Large;
class PlayerCard_Normal;
class Roster;
class Text;
class UISprite;

// A place on the field, on the bench or in the pitching staff.
class FormationCardUI : public UIBase {
public:
    void Apply(const Shared<PlayerBase>& card, std::string_view place);  // empty without a card
    void ActiveEffectPage(bool value);                                   // which bonuses of the club act on the card
    const Shared<PlayerBase>& player() const { return playerBase; }

    Ref<PlayerCard_Normal> uiCard;

private:
    Ref<Text> txtPosName;
    Ref<SceneObject> goEffectPage;
    std::vector<Ref<UISprite>> spr_Icons;  // head coach, uniform, patch, team deck
    Shared<PlayerBase> playerBase;

    FIELDS(UIBase, uiCard, txtPosName, goEffectPage, spr_Icons)
};

// Everybody of a lineup in his place: the batters on the diamond and the bench, or the pitching staff.
class FormationListUI : public UIBase {
public:
    void Apply(const Roster& roster, bool showPitchers);
    void ChangeTab(bool showPitchers);
    void ActiveEffect(bool value);

    Action<Shared<PlayerBase>> onPlayerPreview;
    std::vector<Ref<FormationCardUI>> uiPitchers;  // by slot
    std::vector<Ref<FormationCardUI>> uiBatters;   // the field from left to home, the designated hitter, the bench

private:
    void Fill(FormationCardUI& place, const Shared<PlayerBase>& card, std::string_view name);

    Ref<SceneObject> go_Pitchers, go_Batters, go_Guide;

    FIELDS(UIBase, uiPitchers, uiBatters, go_Pitchers, go_Batters, go_Guide)
};

// A chosen card, large, under a title.
class FormationSelectCardUI : public UIBase {
public:
    void Apply(const Shared<PlayerBase>& card);

private:
    Ref<PlayerCard_Large> uiCard;

    FIELDS(UIBase, uiCard)
};
