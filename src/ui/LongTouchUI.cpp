#include "ui/LongTouchUI.h"

#include "runtime/base/Clock.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/LayoutRect.h"
#include "runtime/ui/Screen.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"
#include "ui/style/ColorSetter.h"

COMPONENT(LongTouchUI)
POPUP(LongTouch, 6, Popup::Page, 1100, UIResc(1034), true)

Ref<LongTouchUI> LongTouchUI::instance() { return MainUI::GetUI<LongTouchUI>(UI::LongTouch); }

void LongTouchUI::Init() { UIUtil::SetActive(rt_Parent, false); }

void LongTouchUI::Active(const LayoutRect& touchedItem, float aniTime, float delayTime, bool isPositionRevision) {
    auto ui = instance();
    if (!ui || ui->mUpdate) return;
    ui->Stop();
    ui->mPlay = true;
    ui->mAniTime = aniTime;
    ui->mFillAcount = 0;
    ui->Refresh(touchedItem.WorldBox(), isPositionRevision);
    ui->CallLater(&LongTouchUI::Action, delayTime);
}

void LongTouchUI::Inactive() {
    if (auto ui = instance()) ui->Stop();
}

bool LongTouchUI::isPlay() {
    auto ui = instance();
    return ui && ui->mPlay;
}

void LongTouchUI::Stop() {
    mUpdate = mPlay = false;
    UIUtil::SetActive(rt_Parent, false);
    CancelCalls();
}

void LongTouchUI::Action() {
    mUpdate = true;
    UIUtil::SetActive(rt_Parent, true);
}

void LongTouchUI::OnLateFrame() {
    if (!mUpdate || !image_Fill) return;
    mFillAcount += Clock::Delta() / mAniTime;
    image_Fill->SetFillAmount(mFillAcount);
}

void LongTouchUI::Refresh(const Box& touchedItem, bool isPositionRevision) {
    if (!rt_Parent) return;
    ColorSetterUtil::SetColorSetter(image_Fill, ColorSetter::State::Normal);  // the skin may have changed
    Vec2 center = (touchedItem.min + touchedItem.max) * 0.5f;
    Vec2 offset = touchedItem.size() * 0.5f + Vec2(20) * Screen::scale();
    if (isPositionRevision && center.x >= float(Screen::size().x) * 0.5f) offset.x = -offset.x;
    rt_Parent->SetWorldPosition(Vec3(center + offset, 0));
}
