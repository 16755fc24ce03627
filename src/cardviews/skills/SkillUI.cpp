#include "cardviews/skills/SkillUI.h"

#include "cards/growth/MyClubPlayerSkillListTBL.h"
#include "cards/utility/TextUtility.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/Growth.h"
#include "ui/UIUtil.h"
#include "ui/pictures/VersusImages.h"
#include "ui/style/UISprite.h"

COMPONENT(SkillUI)

namespace {
ColorUnit::State ColorOf(MyClubPlayerSkillListData::PosType who) {
    using enum MyClubPlayerSkillListData::PosType;
    return who == Batter    ? ColorUnit::State::Custom0
           : who == Pitcher ? ColorUnit::State::Custom1
                            : ColorUnit::State::Custom2;
}

// What it adds to each rating, and what it would with its next level.
std::string EffectsOf(const MyClubPlayerSkillListData& skill, Row<MyClubPlayerSkillListData> next) {
    std::string effects;
    for (size_t i = 0; i < skill.addStat.size(); ++i) {
        auto& added = skill.addStat[i];
        if (!added.isValid()) continue;
        effects += Format("{0}{1} +{2}", effects.empty() ? "" : "  ·  ", Manage::Utility::GetString(added.nameTID),
                          added.addStatData.statValue);
        if (next) effects += Format(" → +{0}", next->addStat[i].addStatData.statValue);
    }
    return effects;
}
}  // namespace

void SkillUI::Apply(const MyClub::Attribute& attribute, bool withNextLevel) {
    auto skill = attribute.data();
    UIUtil::SetActive(go_Skill, bool(skill));
    UIUtil::SetActive(go_Empty, !skill);
    OnActiveLevelUp(false);
    if (!skill) return;
    if (image_Bg) image_Bg->SetColorOption(ColorOf(skill->posType));
    UIUtil::SetImage(image_Icon, MyClub::Utility::GetMyClubAtlas(), skill->icon);
    UIUtil::SetText(text_Name, skill->nameTID);
    UIUtil::SetText(text_Level, Texts::levelOfSkill, skill->level);
    UIUtil::SetText(text_Desc, skill->descTID);
    auto next = withNextLevel ? MyClubPlayerSkillListTBL::GetData(skill->nextLevelTID) : nullptr;
    UIUtil::SetText(text_Effect, EffectsOf(*skill, next));
}

void SkillUI::OnActiveLevelUp(bool isOn) { UIUtil::SetActive(go_EffLevelUp, isOn); }
