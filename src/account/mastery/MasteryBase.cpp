/*
 * Works out the state, costs and texts of one mastery from its list row and current level. The
 * rows of UserMasterySkillTBL, looked up by mastery and level, supply the price and effect of each
 * level. Texts are built anew on each call, so they follow a change of level at once.
 */
#include "account/mastery/MasteryBase.h"

#include "cards/utility/TextUtility.h"
#include "texts/Account.h"

using Manage::Utility::GetString;
using Manage::Utility::GetStringFormat;

namespace Mastery {
namespace {
constexpr int lit = 31, dimmed = 4;  // colours

std::string Dye(std::string_view text, int color) { return Format("<colorid=#{0}>{1}</colorid>", color, text); }

// Its number, with the sign behind it, in the text of an effect.
std::string LightUp(const std::string& text) {
    // In "Gold +{0}% more" the coloured part is "{0}%". Without a percent sign after the number it
    // ends at the closing brace.
    size_t number = text.find("{0}");
    if (number == text.npos) return text;
    size_t end = std::min(text.find('%', number), text.size());
    if (end == text.size()) end = text.find('}', number);
    return text.substr(0, number) + Dye(text.substr(number, end + 1 - number), lit) + text.substr(end + 1);
}
}  // namespace

MasteryBase::State MasteryBase::state() const {
    if (!level) return State::Zero;
    return level < listData->maxLevel ? State::Learning : State::Master;
}

Row<UserMasterySkillData> MasteryBase::skillData() const { return UserMasterySkillTBL::GetData(listData->TID, level); }

// The price of the single next step, not of all the steps that remain.
int MasteryBase::nextLevelRequiredPoint() const {
    auto next = UserMasterySkillTBL::GetData(listData->TID, level + 1);
    return next ? next->requiredPoint : -1;
}

void MasteryBase::LevelUp(int newLevel) {
    if (!UserMasterySkillTBL::GetData(listData->TID, newLevel)) return;
    // Adds up the price of each level on the way: from 1 to 3 it takes those of 2 and 3. The price
    // is read before level rises, and the -1 of a gap in the table counts as 0.
    for (; level < newLevel; ++level) usedLevelupPoint += std::max(0, nextLevelRequiredPoint());
    // Matters for a lower newLevel, where the loop doesn't run: the level falls and the points
    // used stay.
    level = newLevel;
}

std::string MasteryBase::title() const { return GetString(listData->nameStringID); }

std::string MasteryBase::GetLevelString(int ofLevel) const {
    // From the highest level on, a fixed text replaces the number; nextLevelString shows it one
    // level earlier.
    return GetStringFormat(Texts::masteryLevel,
                           ofLevel < listData->maxLevel ? ToText(ofLevel) : GetString(Texts::masteryAtMost));
}

std::string MasteryBase::effectText() const {
    // Level 0 has no effect to describe, so the first level's stands in as a preview.
    auto skill = UserMasterySkillTBL::GetData(listData->TID, std::max(level, 1));
    return skill ? GetStringFormat(skill->effectDescStringID, skill->effectValuePercentage()) : "";
}

std::string MasteryBase::tooltipTitle() const { return Dye(title(), lit); }

std::string MasteryBase::tooltipDescription() const {
    std::string lines;
    for (auto& skill : UserMasterySkillTBL::GetDatas()) {
        if (skill.listTID != listData->TID) continue;
        bool isOwn = skill.level == level;
        std::string head = GetStringFormat(Texts::masteryLevelHead, GetLevelString(skill.level));
        std::string effect = GetString(skill.effectDescStringID);
        // The colour has to go in before formatting, since LightUp looks for the placeholder that
        // Format replaces.
        effect = Format(isOwn ? LightUp(effect) : effect, skill.effectValuePercentage());
        // In its own line head and number are coloured separately and the words between stay
        // plain; other lines are dimmed whole.
        lines += (isOwn ? Dye(head, lit) + " " + effect : Dye(head + " " + effect, dimmed)) + "\n";
    }
    return lines;
}
}  // namespace Mastery
