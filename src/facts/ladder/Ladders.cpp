#include "facts/ladder/Ladders.h"

#include "account/UserInfo.h"
#include "facts/ladder/MyClubVersusGradePointTBL.h"

namespace MyClub {
void LadderRank::SetRank(int type, int newRank, int newWinPoint) {
    auto row = MyClubVersusGradePointTBL::GetDataByPoint(type, newWinPoint);
    *this = {newRank, newWinPoint, row ? row->Grade(newRank) : 0};
}

bool LadderMatchInfo::IsHome() const { return homeTeam.userKey == UserInfo::Inst().accountID(); }

Row<MyClubVersusGradePointData> LadderInfo::gradeData() const {
    return MyClubVersusGradePointTBL::GetData(+type, curRank.grade);
}

Row<MyClubVersusGradePointData> LadderInfo::nextGradeData() const {
    return MyClubVersusGradePointTBL::GetData(+type, curRank.grade + 1);
}
}  // namespace MyClub
