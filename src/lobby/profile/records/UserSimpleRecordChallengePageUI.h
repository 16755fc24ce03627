#pragma once
#include "lobby/profile/records/UserSimpleRecordPageUI.h"

class UserInfoSimpleRecordListItemUI;

// The short record of an account in challenges. The service keeps none, so its lines say that.
class UserSimpleRecordChallengePageUI : public UserSimpleRecordPageUI {
public:
    void Apply() override;

private:
    Ref<UserInfoSimpleRecordListItemUI> totalUI, myUI, rankUI;

    FIELDS(UserSimpleRecordPageUI, totalUI, myUI, rankUI)
};
