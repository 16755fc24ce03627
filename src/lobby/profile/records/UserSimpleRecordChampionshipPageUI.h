#pragma once
#include "lobby/profile/records/UserSimpleRecordPageUI.h"

class DashBoardChampionshipRecordUI;

// The short record of an account in the last official championship. Only the dashboard is told of it.
class UserSimpleRecordChampionshipPageUI : public UserSimpleRecordPageUI {
public:
    void Apply(const UserInfoBoxUI::SetInfo& info) override;
    void Apply();

private:
    void Show(const DashBoardManager::ChampionShipInfo& championship);

    Ref<DashBoardChampionshipRecordUI> recordUI;
    Ref<SceneObject> emptyUI;

    FIELDS(UserSimpleRecordPageUI, recordUI, emptyUI)
};
