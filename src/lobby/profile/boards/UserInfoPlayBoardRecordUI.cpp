#include "lobby/profile/boards/UserInfoPlayBoardRecordUI.h"

#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/Profile.h"
#include "ui/UIUtil.h"

COMPONENT(UserInfoPlayBoardRecordUI)

void UserInfoPlayBoardRecordUI::Apply(int win, int draw, int lose) {
    const float rate = WinRate(win, lose);
    const int games = win + draw + lose;
    UIUtil::SetText(txtWLD, games == 1 ? Texts::gameAndRecord : Texts::gamesAndRecord, games, win, draw, lose);
    UIUtil::SetText(txtWinRate, "{0:0}%", rate * 100);
    UIUtil::SetSlider(winRateGauge, rate);
}
