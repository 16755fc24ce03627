#pragma once
#include "lobby/profile/records/UserSimpleRecordPageUI.h"

class UserSimpleRecordMultiItemUI;

// The grades of an account on both ladders, large.
class UserMyClubSimpleRecordUI : public UserSimpleRecordPageUI {
public:
    void Apply() override;

private:
    Ref<UserSimpleRecordMultiItemUI> action, highlight;

    FIELDS(UserSimpleRecordPageUI, action, highlight)
};
