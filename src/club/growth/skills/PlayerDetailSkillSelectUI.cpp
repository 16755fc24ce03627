#include "club/growth/skills/PlayerDetailSkillSelectUI.h"

#include "cards/growth/MyClubTutoringTBL.h"
#include "cardviews/skills/SkillUI.h"
#include "facts/club/PromoteUtility.h"
#include "runtime/object/Reflect.h"
#include "texts/Growth.h"
#include "ui/UIUtil.h"
#include "ui/style/UILabel.h"

COMPONENT(PlayerDetailSkillSelectUI)

void PlayerDetailSkillSelectUI::Apply(int cardKindTID, bool isMine, const MyClub::Attribute& attribute) {
    using enum ColorUnit::State;
    constexpr int fairChance = 40;
    slotIdx = attribute.slotIdx;
    auto lesson = MyClub::Utility::GetNextSkill(cardKindTID, attribute);
    uiSkill->Apply(attribute, isMine && lesson);
    UIUtil::SetButtonEnabled(button, isMine && lesson);
    UIUtil::SetActive(go_Max, MyClub::Utility::IsMaxLevel(attribute.tID));
    UIUtil::SetActive(go_Next, bool(lesson));
    if (!lesson) return;
    const int percent = lesson->success();
    UIUtil::SetText(text_SP, Texts::priceInSkillPoints, lesson->needPoint);
    UIUtil::SetText(text_Percent, "{0}%", percent);
    text_Percent->SetColorOption(percent >= 100 ? Custom2 : percent >= fairChance ? Custom0 : Custom1);
}

void PlayerDetailSkillSelectUI::SetPicked(bool value) { UIUtil::SetActive(go_Picked, value); }
