#pragma once
#include "cards/PlayerBaseList.h"
#include "runtime/base/Enum.h"
#include "ui/UIBase.h"

class MyClubPromoteChangeUI;
class MyClubPromoteLineupUI;
class MyClubPromoteTrainerUI;
class Toggle;
struct MyClubPointChangeData;

// Spare cards and what they are worth, in training points on one tab and in skill points on the other.
class MyClubPromoteChangeSceneUI : public UIBase {
public:
    NESTED_ENUM(TabType, Tp, Sp)

    void Init() override;
    void Apply();    // with nothing picked
    void OnGrown();  // one may be locked now
    void Refresh_Point();

    TabType curType = TabType::Tp;
    Action<int64_t, int64_t, const PlayerList&> onChangePoint;  // the least and the most, for these

private:
    void RefreshChangeUI();
    void OnClickTab(TabType type);
    void OnKindSlot(const MyClubPointChangeData& row, bool select);

    std::vector<Ref<Toggle>> toggle_Tabs;
    Ref<MyClubPromoteLineupUI> uiLineup;
    Ref<MyClubPromoteChangeUI> uiChange;
    Ref<MyClubPromoteTrainerUI> uiTrainer;
    Ref<SceneObject> go_SkillNote;

    FIELDS(UIBase, toggle_Tabs, uiLineup, uiChange, uiTrainer, go_SkillNote)
};
