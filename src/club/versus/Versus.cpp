#include "club/versus/Versus.h"

#include "club/versus/MyClubVersusGradePointTBL.h"

void MyClub::VersusRank::SetRank(int type, int newRank, int newWinPoint) {
    auto row = MyClubVersusGradePointTBL::GetDataByPoint(type, newWinPoint);
    *this = {newRank, newWinPoint, row ? row->Grade(newRank) : 0};
}
