#pragma once
#include "facts/championship/data/ChampionshipRoom.h"
#include "facts/championship/data/ChampionshipSchedule.h"
#include "runtime/object/Action.h"
#include "ui/UIBase.h"

class ChampionshipRoomRoundPageUI;
class Text;
class UnitChoiceUI;

// The matches of a round of an official championship. A large one has a tab for each of its groups.
class ChampionshipOfficialRoomRoundUI : public UIBase {
public:
    void Init() override;
    void Apply(const Championship::RoomInfo& room, const Championship::UserList& users,
               const Shared<Championship::Round>& round, bool isNew);  // a new one begins with the player's group

    Action<int> onUserDetail;

private:
    void RefreshTab(const Championship::RoomInfo& room, int ownDivision);
    void OnChangePage(int divisionNo);
    void ApplyList(bool isNew);

    Ref<SceneObject> go_DivisionTab;
    Ref<Text> label_ChampsTab;
    std::array<Ref<UnitChoiceUI>, 8> toggle_Tabs;
    std::array<Ref<SceneObject>, 8> go_MyGroup;
    Ref<ChampionshipRoomRoundPageUI> ui_Matches;
    Championship::UserList userList;
    Shared<Championship::Round> roundInfo;
    int tabIndex = 0;  // the group; 0 without any

    FIELDS(UIBase, go_DivisionTab, label_ChampsTab, toggle_Tabs, go_MyGroup, ui_Matches)
};
