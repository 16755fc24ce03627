/*
 * Fills a record line whose bottom and right parts are independent, so each can be set without the
 * other. The bottom is either one label or a row of three, and each ApplyBottom hides what the
 * other shows. The right has three possible marks, and ShowRight keeps one of them visible.
 */
#include "lobby/profile/records/UserInfoSimpleRecordListItemUI.h"

#include "cards/utility/TextUtility.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "texts/Profile.h"
#include "ui/UIUtil.h"

COMPONENT(UserInfoSimpleRecordListItemUI)

void UserInfoSimpleRecordListItemUI::ApplyBottom(int stringID) {
    UIUtil::SetActive(label_TypeA, true);
    for (auto& label : {label_TypeB, label_TypeB_Mid, label_TypeB_Rear}) UIUtil::SetActive(label, false);
    UIUtil::SetText(label_TypeA, stringID);
}

void UserInfoSimpleRecordListItemUI::ApplyBottom(int mid, std::string_view text) {
    UIUtil::SetActive(label_TypeA, false);
    // The three labels form one sentence, so they are switched together: a fixed opening, the
    // rank, and the caller's text.
    for (auto& label : {label_TypeB, label_TypeB_Mid, label_TypeB_Rear}) UIUtil::SetActive(label, true);
    UIUtil::SetText(label_TypeB, Texts::thisSeasonIs);
    UIUtil::SetText(label_TypeB_Mid, Texts::placeInRecord, mid);
    UIUtil::SetText(label_TypeB_Rear, text);
}

void UserInfoSimpleRecordListItemUI::ApplyRight_State(int stringID) {
    ShowRight(label_State->object());
    UIUtil::SetText(label_State, stringID);
}

void UserInfoSimpleRecordListItemUI::ApplyRight_Image(const Shared<Atlas>& atlas, std::string_view name) {
    ShowRight(sprite_Image->object());
    UIUtil::SetImage(sprite_Image, atlas, name);
}

void UserInfoSimpleRecordListItemUI::ApplyRight_Overall(int overall) {
    // Shares label_Number with ApplyRight_Number, so the later call of the two replaces the text
    // of the earlier.
    ShowRight(label_Number->object());
    UIUtil::SetText(label_Number, Texts::overallInProfile, overall);
}

void UserInfoSimpleRecordListItemUI::ApplyRight_Number(int64_t number) {
    ShowRight(label_Number->object());
    UIUtil::SetText(label_Number, Manage::Utility::GetMoneyText(number));
}

// Compares addresses, so mark has to be the very object of one of these three; with another object
// all three would be hidden.
void UserInfoSimpleRecordListItemUI::ShowRight(const SceneObject& mark) {
    for (auto* each : {&label_State->object(), &sprite_Image->object(), &label_Number->object()})
        each->SetActive(each == &mark);
}
