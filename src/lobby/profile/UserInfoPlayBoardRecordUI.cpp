#include "lobby/profile/UserInfoPlayBoardRecordUI.h"

#include "cards/utility/TextUtility.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"

COMPONENT(UserInfoPlayBoardRecordUI)

void UserInfoPlayBoardRecordUI::Apply(int win, int draw, int lose, std::string_view rank) {
    constexpr int games = 929121;
    float rate = WinRate(win, lose);
    UIUtil::SetText(txtRank, rank);
    UIUtil::SetText(txtWLD, games, win + draw + lose, win, draw, lose);
    UIUtil::SetText(txtWinRate, Manage::Utility::GetPercentString(rate, 0));
    UIUtil::SetSlider(winRateGauge, rate);
}
