#include "lobby/profile/records/UserMyClubSimpleRecordUI.h"

#include "cards/utility/TextUtility.h"
#include "facts/versus/VersusUtility.h"
#include "lobby/profile/records/UserSimpleRecordMultiItemUI.h"
#include "runtime/object/Reflect.h"

COMPONENT(UserMyClubSimpleRecordUI)

void UserMyClubSimpleRecordUI::Apply(const UserInfoBoxUI::SetInfo& info) {
    using namespace Manage::Utility;
    constexpr int rankText = 929118, myUnranked = 929203, hisUnranked = 929192;
    constexpr int actionGlow = 13, highlightGlow = 22;  // colours
    auto show = [&](UserSimpleRecordMultiItemUI& item, const MyClub::VersusInfo& ladder, int glow) {
        item.Apply(MyClub::Utility::GetVersusGradeName(ladder), GetStringFormat(rankText, ladder.curRank.rank),
                   GetString(info.isMine() ? myUnranked : hisUnranked), MyClub::Utility::GetVersusGradeIcon(ladder),
                   glow);
        item.SetState(ladder.curRank.rank > 0);
    };
    show(*action, info.versus.action, actionGlow);
    show(*highlight, info.versus.highlight, highlightGlow);
}
