/*
 * Declares the ratings view with its pager. Its owner calls Init to wire the inner panels and then
 * Apply for a card; clicks on the arrows arrive at OnClickTurn by name through METHODS. What the
 * inner panels report leaves through the two public actions.
 */
#pragma once
#include <array>

#include "runtime/base/Enum.h"
#include "runtime/object/Action.h"
#include "runtime/object/Shared.h"
#include "ui/UIBase.h"

class BonusPanelUI;
class Button;
class PlayerBase;
class PlayerDetailStat_ConditionUI;
class PlayerDetailStat_EquipUI;
class PlayerDetailStat_StatUnitUI;

// The six ratings of a card, and below them pages that tell what changes them.
class PlayerDetailStat_StatUI : public UIBase {
public:
    // The order counts: a page's number is its index in go_Pages and go_PageMarks, and Condition
    // and TeamDeck are the ends at which Turn stops.
    NESTED_ENUM(Page, Condition, Buff, Equip, TeamDeck)

    Action<Shared<PlayerBase>, int> onClickConditionRecovery;
    Action<int> onExpireBuff;

    void Init() override;
    void Apply(const Shared<PlayerBase>& card, bool isMyCard);

private:
    void Turn(int by);
    void OnClickTurn(int by);

    Page page = Page::Condition;  // it stays from one card to the next

    std::array<Ref<PlayerDetailStat_StatUnitUI>, 6> uiStats;
    Ref<PlayerDetailStat_ConditionUI> uiCondition;
    Ref<BonusPanelUI> uiBuff, uiTeamDeck;
    Ref<PlayerDetailStat_EquipUI> uiEquip;
    std::array<Ref<SceneObject>, 4> go_Pages, go_PageMarks;
    Ref<SceneObject> go_Pager;
    Ref<Button> button_Prev, button_Next;

    FIELDS(UIBase, uiStats, uiCondition, uiBuff, uiEquip, uiTeamDeck, go_Pages, go_PageMarks, go_Pager, button_Prev,
           button_Next)
    METHODS(OnClickTurn)
};
