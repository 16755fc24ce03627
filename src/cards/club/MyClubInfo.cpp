/*
 * Answers what a card can still gain in a club by setting its own counters against table rows
 * found by its card and kind ids. Training, Enhance and MyClubInfo each hold copies of those ids,
 * so a change of card has to reach them all. A missing row gives a limit of 0 or a plain no.
 */
#include "cards/club/MyClubInfo.h"

#include <cmath>

#include "cards/growth/EnhanceTables.h"
#include "cards/growth/MyClubPlayerSkillListTBL.h"
#include "cards/tables/PlayerAbleSeaonableTBL.h"
#include "cards/tables/PlayerDefineEnhanceTBL.h"
#include "cards/tables/PlayerDefineKindTBL.h"
#include "cards/tables/PlayerExpTBL.h"
#include "cards/tables/PlayerMyClubTBL.h"
#include "cards/utility/MathUtility.h"

namespace MyClub {
// The need depends on the trainings already done, so it changes with count. Without a row it is 0,
// and isExpMax then holds for any exp from 0 up.
int Training::maxExp() const {
    auto card = PlayerMyClubTBL::GetData(cardTID);
    auto needs = card ? PlayerExpTBL::GetData(card->expTID) : nullptr;
    return needs ? needs->GetExp(count) : 0;
}

int Training::maxCount() const {
    auto card = PlayerMyClubTBL::GetData(cardTID);
    return card ? card->maxTrainingCount : 0;
}

// With 80 gathered and 100 needed, adding 50 leaves 100. A need of 0 sets no cap.
void Training::AddExp(int add) {
    exp += add;
    if (int need = maxExp(); need > 0) exp = std::min(exp, need);
}

bool Training::isGrowing() const {
    auto kind = PlayerDefineKindTBL::GetData(cardKindTID);
    return kind && kind->isUpgradable;
}

bool Training::isAbleUpgrade() const {
    auto season = PlayerAbleSeaonableTBL::GetData(cardTID);
    return season && season->isAbleUpgrade && isGrowing() && isTrainingMax();
}

// The first two states require that training isn't finished and the third that it is, so no two
// can hold at once.
Training::State Training::state() const {
    if (isAbleExpUp()) return State::ExpUp;
    if (isAbleTraining()) return State::Training;
    return isAbleUpgrade() ? State::Upgrade : State::Finished;
}

float Training::GetExpRate(int ofExp) const { return Manage::Utility::Division(ofExp, maxExp()); }

// Rounds to the nearest percent, so 2 of 3 gives 67. The cap matters because Build and SetExp can
// store more than is needed.
int Training::expPercent() const { return std::min(int(std::lround(expRate() * 100)), 100); }

float Training::trainingRate() const { return std::min(Manage::Utility::Division(count, maxCount()), 1.0f); }

Row<MyClubPlayerSkillListData> Attribute::data() const {
    return isEmpty() ? nullptr : MyClubPlayerSkillListTBL::GetData(tID);
}

int Attribute::level() const {
    auto skill = data();
    return skill ? skill->level : 0;
}

// Counts filled slots even if the skill table doesn't know their ids, whereas isAttribute asks for
// a known skill.
int Attributes::useCount() const { return maxCount - int(std::ranges::count_if(lst, &Attribute::isEmpty)); }

bool Attributes::isAttribute() const { return std::ranges::any_of(lst, &Attribute::isValid); }

StatUnit Attributes::GetStat() const {
    StatUnit stat;
    for (auto& attribute : lst)
        if (auto skill = attribute.data()) skill->AddTo(stat);
    return stat;
}

int Enhance::maxCount() const {
    auto limits = PlayerDefineEnhanceTBL::GetData(cardKindTID);
    return limits ? limits->maxUpgrade : 0;
}

bool Enhance::isEnhance() const {
    auto limits = PlayerDefineEnhanceTBL::GetData(cardKindTID);
    return limits && limits->isUpgrade() && count < limits->maxUpgrade;
}

// The integer division drops what is below a tenth of a percent: points worth 1.27 percent make 12
// tenths, hence 1.2. Negative points count as 0.
float Enhance::bonusProb() const { return float(std::max(point, 0) / (Odds::onePercent / 10)) / 10; }

// Each row holds only its own level's gain, so level 3 is the sum of rows 1, 2 and 3. A level
// without a row adds nothing.
StatUnit Enhance::GetStat() const {
    StatUnit stat;
    for (int level = 1; level <= count; ++level)
        if (auto effect = MyClubEnhanceEffectTBL::GetData(cardKindTID, level)) effect->AddTo(stat);
    return stat;
}
}  // namespace MyClub

// The ids aren't copied, so the target measures the copied counters against the limits of its own
// card.
void MyClubInfo::CopyTo(MyClubInfo& toInfo) const {
    toInfo.training.Build(training.exp, training.count);
    toInfo.SetStaffExpUp(training.staffExpUpRate);
    toInfo.attribute = attribute;
    toInfo.enhance.Build(enhance.count, enhance.point);
}

// The span must not view this object's own slots, as Reset empties them before they are read.
// Entries with a slot number out of range are dropped.
void MyClubInfo::SetAttribute(std::span<const MyClub::Attribute> attributes) {
    attribute.Reset();
    for (auto& each : attributes) attribute.Build(each.slotIdx, each.tID);
}

const MyClub::Attribute* MyClubInfo::GetAttribute(int slotIdx) const {
    return size_t(slotIdx) < attribute.lst.size() ? &attribute[slotIdx] : nullptr;
}

// Training and Enhance look up their limits by their own ids, so these must change along with the
// card's. The coach's experience rate outlives the reset.
void MyClubInfo::OnUpgrade(int newCardTID, int newCardKindTID) {
    cardTID = training.cardTID = newCardTID;
    cardKindTID = training.cardKindTID = newCardKindTID;
    training.Reset();
    attribute.Reset();
    enhance = MyClub::Enhance(newCardKindTID);
}
