#pragma once
#include "cards/PlayerBaseList.h"
#include "facts/club/staff/MyClubStaffConstTBL.h"
#include "foundation/timers/ExpireTimer.h"

namespace MyClub {
// One post. Whose contract is over stays until a screen sees it; the service goes by its own clock.
class TeamStaffInfo {
public:
    void Reset() { *this = {}; }
    void SetCoach(int staffTID, int expireSeconds);

    bool isValid() const { return bool(coachInfo); }
    MyClubStaffConstData::Grade grade() const {
        return coachInfo ? coachInfo->grade : MyClubStaffConstData::Grade::None;
    }
    double rate() const { return coachInfo ? coachInfo->rate() : 0; }

    Row<MyClubStaffConstData> coachInfo;
    ExpireTimer remainTimer;
};

// Who works for the club besides the head coach.
class TeamStaff {
public:
    void Reset() { *this = {}; }
    TeamStaffInfo* Find(StaffKind kind);                               // none for the head coach
    bool ApplyStaff(StaffKind kind, int staffTID, int expireSeconds);  // whether there is such a person

    void ApplyFarmBuff(const PlayerList& cards) const;
    void ClearFarm(const PlayerList& cards) const;  // the coach stays
    void ClearScouter() { scouter.Reset(); }
    void ClearTrainer() { trainer.Reset(); }

    double farmRate() const { return farm.rate(); }
    double scouterRate() const { return scouter.rate(); }
    double trainerRate() const { return trainer.rate(); }

    TeamStaffInfo farm, scouter, trainer;
};

namespace Utility {
std::string GetStaffGradeName(MyClubStaffConstData::Grade grade);
}
}  // namespace MyClub
