/*
 * Draws one large record item. Apply fills the texts and the picture for both states, and SetState
 * picks which are seen, so a caller needs both calls.
 */
#include "lobby/profile/records/UserSimpleRecordMultiItemUI.h"

#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"
#include "ui/pictures/VersusImages.h"

COMPONENT(UserSimpleRecordMultiItemUI)

void UserSimpleRecordMultiItemUI::Apply(std::string_view midTitle, std::string_view botTitle, std::string_view inActive,
                                        std::string_view imageName, int effectColorID) {
    UIUtil::SetText(text_MidTitle, midTitle);
    UIUtil::SetText(text_BotTitle, botTitle);
    UIUtil::SetText(text_InActive, inActive);
    UIUtil::SetImage(image_MidImage, MyClub::Utility::GetMyClubAtlas(), imageName);
    UIUtil::SetColor(image_MidImageEff, effectColorID);
}

void UserSimpleRecordMultiItemUI::SetState(bool isActive) {
    // The enabled objects and the inactive text are always set to opposite states, so one replaces
    // the other.
    for (auto& object : enableGroup) UIUtil::SetActive(object, isActive);
    UIUtil::SetActive(text_InActive, !isActive);
}
