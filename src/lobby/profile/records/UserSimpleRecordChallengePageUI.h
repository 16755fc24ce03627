#pragma once
#include "lobby/profile/records/UserSimpleRecordPageUI.h"

class UserInfoSimpleRecordListItemUI;

// The short record of an account in challenges. The service keeps none, so its lines say that.
class UserSimpleRecordChallengePageUI : public UserSimpleRecordPageUI {
public:
    void Apply(const UserInfoBoxUI::SetInfo& info) override { Show(info.isMine()); }
    void Apply();

private:
    void Show(bool isMine);

    Ref<UserInfoSimpleRecordListItemUI> totalUI, myUI, rankUI;

    FIELDS(UserSimpleRecordPageUI, totalUI, myUI, rankUI)
};
