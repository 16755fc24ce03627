#pragma once
#include "lobby/profile/records/UserSimpleRecordPageUI.h"

class DashBoardChampionshipRecordUI;

// The short record of an account in the last official championship. Only the dashboard has room for it.
class UserSimpleRecordChampionshipPageUI : public UserSimpleRecordPageUI {
public:
    void Apply() override;

private:
    Ref<DashBoardChampionshipRecordUI> recordUI;
    Ref<SceneObject> emptyUI;

    FIELDS(UserSimpleRecordPageUI, recordUI, emptyUI)
};
