#include "club/MyClubInfo.h"
#include "club/MyClubManager.h"
#include "club/gallery/ClubGallery.h"
#include "club/growth/rules/GrowthRules.h"
#include "club/growth/rules/MyClubPlayerSkillListTBL.h"
#include "club/growth/skills/PlayerSkillToolTipUI.h"
#include "foundation/app/DataCenter.h"

namespace {
void ShowSkillToolTip(const Ref<SceneObject>& stage) {
    auto card = DataCenter::Inst::myClubMgr->roster->GetPlayers().front()->MyClubPlayerClone();
    auto skills = MyClub::Growth::StartingSkills(card->isPitcher());
    const MyClub::Attribute learned[] = {{0, skills.front()->nextLevelTID}, {1, skills.back()->tID}};
    card->myClubInfo->SetAttribute(learned);
    UIBase::MakeUI<PlayerSkillToolTipUI>(stage, UIResc("widgets", "SkillToolTip"))->Apply(card);
}

[[maybe_unused]] const bool showsSkillToolTip = ClubGallery::Add("SkillToolTip", ShowSkillToolTip);
}  // namespace
