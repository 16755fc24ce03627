#include "lobby/dashboard/DashBoardBookMarkItemUI.h"

#include "facts/lobby/DashBoardManager.h"
#include "facts/locks/ContentsLock.h"
#include "foundation/app/DataCenter.h"
#include "runtime/object/Reflect.h"
#include "texts/DashBoard.h"
#include "texts/UIString.h"
#include "ui/boxes/MessageBoxUI.h"
#include "ui/locks/ContentsLockUI.h"
#include "ui/style/ColorSetter.h"

COMPONENT(DashBoardBookMarkItemUI)

void DashBoardBookMarkItemUI::Apply() {
    if (!contentsLockUI) return;
    contentsLockUI->Initialize();
    contentsLockUI->ForceLock(DataCenter::Inst::dashboardMgr->IsLocked(contentsLockUI->contentsID));
}

void DashBoardBookMarkItemUI::OnClickBookMark() {
    if (!contentsLockUI || !contentsLockUI->IsLockWithForce()) return onClickBookMark(order);
    MessageBoxUI::Open(MsgType::Ok, ContentsLock::IsLock(contentsLockUI->contentsID) ? Texts::opensLaterPlayOn
                                                                                     : Texts::dashboardNeedsClub);
}

void DashBoardBookMarkItemUI::SetSelected(bool isSelected) {
    colorSetter->SetColor(isSelected ? ColorSetter::State::Custom1 : ColorSetter::State::Custom0);
}
