#include "facts/club/staff/TeamStaff.h"

#include "cards/utility/TextUtility.h"
#include "texts/Staff.h"

namespace MyClub {
void TeamStaffInfo::SetCoach(int staffTID, int expireSeconds) {
    coachInfo = MyClubStaffConstTBL::GetData(staffTID);
    remainTimer.Active(coachInfo ? expireSeconds : 0);
}

TeamStaffInfo* TeamStaff::Find(StaffKind kind) {
    switch (kind) {
        case StaffKind::Farm: return &farm;
        case StaffKind::Scouter: return &scouter;
        case StaffKind::Trainer: return &trainer;
        default: return nullptr;
    }
}

bool TeamStaff::ApplyStaff(StaffKind kind, int staffTID, int expireSeconds) {
    auto post = Find(kind);
    if (!post) return false;
    post->SetCoach(staffTID, expireSeconds);
    return post->isValid();
}

void TeamStaff::ApplyFarmBuff(const PlayerList& cards) const {
    if (!farm.isValid()) return;
    for (auto& card : cards) card->MyClubSetStaffExpUp(farm.rate());
}

void TeamStaff::ClearFarm(const PlayerList& cards) const {
    for (auto& card : cards) card->MyClubSetStaffExpUp(0);
}

std::string Utility::GetStaffGradeName(MyClubStaffConstData::Grade grade) {
    using enum MyClubStaffConstData::Grade;
    return grade < Low || grade > High ? "-"
                                       : Manage::Utility::GetString(Texts::lowestStaffClass + int(grade) - int(Low));
}
}  // namespace MyClub
