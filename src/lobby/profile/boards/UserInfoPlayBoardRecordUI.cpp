#include "lobby/profile/boards/UserInfoPlayBoardRecordUI.h"

#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/Profile.h"
#include "ui/UIUtil.h"

COMPONENT(UserInfoPlayBoardRecordUI)

void UserInfoPlayBoardRecordUI::Apply(int win, int draw, int lose) {
    float rate = WinRate(win, lose);
    UIUtil::SetText(txtWLD, Texts::gamesAndRecord, win + draw + lose, win, draw, lose);
    UIUtil::SetText(txtWinRate, "{0:0}%", rate * 100);
    UIUtil::SetSlider(winRateGauge, rate);
}
