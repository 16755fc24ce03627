#pragma once
#include <array>

#include "runtime/base/Enum.h"
#include "runtime/object/Action.h"
#include "runtime/object/Shared.h"
#include "ui/UIBase.h"

class PlayerBase;
class PlayerDetailStat_PositionUI;
class PlayerDetailStat_StatUI;
class PlayerDetailStat_TreeUI;
class Toggle;
struct PlayerData;

// What a card can do: its ratings, where it plays or what it throws, and the other cards of its player.
class PlayerDetailStatUI : public UIBase {
public:
    NESTED_ENUM(Tab, Stat, Position, Tree)

    Action<const PlayerData*> onClickKind;                     // none: the card itself again
    Action<Shared<PlayerBase>, int> onClickConditionRecovery;  // with the UID of the item
    Action<int> onExpireBuff;

    void Init() override;
    void Apply(const Shared<PlayerBase>& card, bool isMyCard);

private:
    void OnClickButton(Tab tab);
    void OnToggle(Tab tab, bool isOn);

    Shared<PlayerBase> pBase;
    bool isMyPlayer = false;
    Tab shown = Tab::Stat;

    Ref<PlayerDetailStat_StatUI> uiStat;
    Ref<PlayerDetailStat_PositionUI> uiPosition;
    Ref<PlayerDetailStat_TreeUI> uiTree;
    std::array<Ref<Toggle>, 3> button_Tabs;

    FIELDS(UIBase, uiStat, uiPosition, uiTree, button_Tabs)
};
