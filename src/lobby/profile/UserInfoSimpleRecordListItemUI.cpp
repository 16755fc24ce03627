/*
 * Fills the right end of a record line with either a text or a number; each method shows its own
 * label and hides the other, so a reused line doesn't show both.
 */
#include "lobby/profile/UserInfoSimpleRecordListItemUI.h"

#include "cards/utility/TextUtility.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"

COMPONENT(UserInfoSimpleRecordListItemUI)

void UserInfoSimpleRecordListItemUI::ApplyRight_State(int stringID) {
    UIUtil::SetText(label_State, stringID);
    UIUtil::SetActive(label_State, true);
    UIUtil::SetActive(label_Number, false);
}

void UserInfoSimpleRecordListItemUI::ApplyRight_Number(int64_t number) {
    UIUtil::SetText(label_Number, Manage::Utility::GetMoneyText(number));
    UIUtil::SetActive(label_State, false);
    UIUtil::SetActive(label_Number, true);
}
