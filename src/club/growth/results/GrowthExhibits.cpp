#include "cards/club/MyClubInfo.h"
#include "cards/growth/GrowthRules.h"
#include "cards/growth/MyClubPlayerSkillListTBL.h"
#include "cardviews/skills/PlayerSkillToolTipUI.h"
#include "facts/club/MyClubManager.h"
#include "foundation/app/DataCenter.h"
#include "ui/gallery/ClubGallery.h"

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
