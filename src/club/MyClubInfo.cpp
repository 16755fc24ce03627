#include "club/MyClubInfo.h"

#include "club/MyClubPlayerSkillListTBL.h"

StatUnit MyClub::Attributes::GetStat() const {
    StatUnit stat;
    for (auto& attribute : lst)
        if (auto skill = MyClubPlayerSkillListTBL::GetData(attribute.tID))
            for (auto& added : skill->addStat) added.addStatData.Apply(stat);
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
