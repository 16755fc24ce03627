#include "facts/versus/Versus.h"

#include "account/UserInfo.h"
#include "facts/versus/MyClubVersusGradePointTBL.h"

namespace MyClub {
void VersusRank::SetRank(int type, int newRank, int newWinPoint) {
    auto row = MyClubVersusGradePointTBL::GetDataByPoint(type, newWinPoint);
    *this = {newRank, newWinPoint, row ? row->Grade(newRank) : 0};
}

bool VersusMatchInfo::IsHome() const { return homeTeam.userKey == UserInfo::Inst().accountID(); }

Row<MyClubVersusGradePointData> VersusInfo::gradeData() const {
    return MyClubVersusGradePointTBL::GetData(+type, curRank.grade);
}

Row<MyClubVersusGradePointData> VersusInfo::nextGradeData() const {
    return MyClubVersusGradePointTBL::GetData(+type, curRank.grade + 1);
}
}  // namespace MyClub
