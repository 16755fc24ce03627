#include "club/MyClubInfo.h"

#include "cards/tables/PlayerDefineKindTBL.h"
#include "cards/tables/PlayerExpTBL.h"
#include "cards/tables/PlayerMyClubTBL.h"
#include "club/MyClubEnhanceEffectTBL.h"
#include "club/MyClubPlayerSkillListTBL.h"

StatUnit MyClub::Attributes::GetStat() const {
    StatUnit stat;
    for (auto& attribute : lst)
        if (auto skill = MyClubPlayerSkillListTBL::GetData(attribute.tID))
            for (auto& added : skill->addStat) added.addStatData.Apply(stat);
    return stat;
}

StatUnit MyClub::Enhance::GetStat(int cardKindTID) const {
    StatUnit stat;
    for (auto& level : MyClubEnhanceEffectTBL::GetDatas(cardKindTID))
        if (level.count <= count)
            for (int i = 0; int added : level.addStat) stat.Add(PlayerDetailStat(i++), added);
    return stat;
}

void MyClubInfo::CopyTo(MyClubInfo& toInfo) const {
    toInfo.training = training;
    toInfo.attribute = attribute;
    toInfo.enhance = enhance;
}

void MyClubInfo::SetAttribute(std::span<const MyClub::Attribute> attributes) {
    attribute = {};
    for (auto& each : attributes) attribute.Build(each.slotIdx, each.tID);
}

void MyClubInfo::OnUpgrade(int newCardTID, int newCardKindTID) {
    cardTID = newCardTID;
    cardKindTID = newCardKindTID;
    training.Reset();
    attribute = {};
    enhance = {};
}

bool MyClubInfo::isAbleTraining() const {
    auto card = PlayerMyClubTBL::GetData(cardTID);
    if (!card || training.count >= card->maxTrainingCount) return false;
    auto needs = PlayerExpTBL::GetData(card->expTID);
    return !needs || training.exp >= needs->GetExp(training.count);
}

bool MyClubInfo::isAbleUpgrade() const {
    auto card = PlayerMyClubTBL::GetData(cardTID);
    auto kind = PlayerDefineKindTBL::GetData(cardKindTID);
    return card && kind && kind->isUpgradable && training.count >= card->maxTrainingCount;
}
