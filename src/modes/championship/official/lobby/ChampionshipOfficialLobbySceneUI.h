#pragma once
#include "runtime/object/Action.h"
#include "ui/UIBase.h"

class ChampionshipOfficialLobbyDetailUI;
class ChampionshipOfficialLobbyListUI;

// The official championships, one a page, and beside them what there is to know and to do about the one that is seen.
class ChampionshipOfficialLobbySceneUI : public UIBase {
public:
    void Init() override;
    void Apply(bool isNew);  // a new list begins on its first page

    Action<int> onJoinRoom, onEnterRoom, onOpenRewards;  // the official championship
    Action<> onLineupManage, onOpenChampions;

private:
    void OnSelectRoom(int index);
    void OnClickChampions();
    void OnClickRewards();

    Ref<ChampionshipOfficialLobbyListUI> ui_LobbyList;
    Ref<ChampionshipOfficialLobbyDetailUI> ui_LobbyDetail;
    Ref<SceneObject> go_EmptyGroup, button_Rewards;

    FIELDS(UIBase, ui_LobbyList, ui_LobbyDetail, go_EmptyGroup, button_Rewards)
    METHODS(OnClickChampions, OnClickRewards)
};
