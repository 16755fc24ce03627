#pragma once
#include "facts/championship/data/ChampionshipRoom.h"
#include "ui/UIBase.h"

class ChampionshipCustomRoomInfoUI;
class ChampionshipWinnerRewardUI;
class ColorSetter;
class Text;
class ToolTipUI;

// An official championship on its page: what it is like and where it stands, who may join it, and what its winner gets.
class ChampionshipOfficialLobbyListItemUI : public UIBase {
public:
    void Apply(const Shared<Championship::RoomInfo>& room);  // without one it isn't seen

private:
    // Numbered like their colours
    enum class JoinState { Joining, Joinable, CantJoin };

    static JoinState JoinStateOf(const Championship::RoomInfo& room);
    void ApplyJoinState(const Championship::RoomInfo& room);
    void ApplyRoomLimit(const Championship::RoomInfo& room);

    Ref<ChampionshipCustomRoomInfoUI> ui_RoomInfo;
    Ref<ChampionshipWinnerRewardUI> ui_Reward;
    Ref<Text> label_JoinState, label_JoinLimit;
    Ref<ColorSetter> color_JoinState;
    std::array<Ref<Text>, 3> label_Limits;  // by Championship::Limit::Type
    std::array<Ref<ToolTipUI>, 3> ui_LimitToolTips;

    FIELDS(UIBase, ui_RoomInfo, ui_Reward, label_JoinState, label_JoinLimit, color_JoinState, label_Limits,
           ui_LimitToolTips)
};
