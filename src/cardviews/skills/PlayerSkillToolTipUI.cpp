#include "cardviews/skills/PlayerSkillToolTipUI.h"

#include "cards/PlayerBase.h"
#include "cardviews/skills/SkillUI.h"
#include "runtime/object/Reflect.h"

COMPONENT(PlayerSkillToolTipUI)

void PlayerSkillToolTipUI::Apply(const Shared<PlayerBase>& card) {
    const auto skills = card && card->myClubInfo ? card->myClubInfo->attribute : MyClub::Attributes();
    for (auto& attribute : skills.lst) uiSkill.at(size_t(attribute.slotIdx))->Apply(attribute);
}
