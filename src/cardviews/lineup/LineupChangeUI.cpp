/*
 * Compares two cards and passes the player's choice of swap on to the owner. Open fills the popup
 * through Apply; the swap buttons run Ask, which calls the owner's callback and doesn't close the
 * popup itself. The owner ends it with Close, and the close button or the back key can end it
 * sooner. These ways meet in ClosePopup, which tells the owner whether anything changed.
 */
#include "cardviews/lineup/LineupChangeUI.h"

#include "cards/PlayerBase.h"
#include "cardviews/lineup/LineupPlace.h"
#include "cardviews/lineup/LineupSwap.h"
#include "cardviews/lineup/change/LineupChangeCardUI.h"
#include "cardviews/lineup/change/LineupChangeCompareUI.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/Lineup.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"

COMPONENT(LineupChangeUI)
POPUP(LineupChangeUI, 32, Popup::Page, 950, UIResc(7005))

Ref<LineupChangeUI> LineupChangeUI::Open(const SetInfo& info) {
    // Apply dereferences both cards, so the popup isn't opened without them.
    if (!info.changeSrcPlayer || !info.changeDstPlayer) return {};
    auto box = MainUI::Open<LineupChangeUI>(UI::LineupChangeUI);
    if (box) box->Apply(info);
    return box;
}

void LineupChangeUI::Close(bool isChanged) {
    auto box = MainUI::GetUI<LineupChangeUI>(UI::LineupChangeUI);
    // The player may have closed it while the answer was on its way: the screen must still hear of a change.
    if (box && (box->isActive() || isChanged)) box->ClosePopup(isChanged);
}

void LineupChangeUI::Apply(const SetInfo& info) {
    mSetInfo = info;
    const PlayerBase &source = *info.changeSrcPlayer, &destination = *info.changeDstPlayer;
    // The right side and the comparison take the card as InPlaceOf gives it; Ask still sends the
    // ids of the one in mSetInfo.
    const auto there = LineupUI::InPlaceOf(source, info.changeDstPlayer);
    leftPlayer->Apply(info.changeSrcPlayer, true);
    rightPlayer->Apply(there, false);
    compareUI->Apply(info.changeSrcPlayer, there);
    // Trading positions needs both cards to have one on the field; Max means none.
    UIUtil::SetActive(btnPosChange, LineupUI::FieldPosition(source) != PlayerPosition::Max &&
                                        LineupUI::FieldPosition(destination) != PlayerPosition::Max);
    ShowDetail(false);
}

void LineupChangeUI::ShowDetail(bool value) {
    isDetail = value;
    leftPlayer->OnActiveAttributeDetail(value);
    rightPlayer->OnActiveAttributeDetail(value);
    compareUI->OnActiveDetail(value);
    UIUtil::SetButtonName(btnDetail, value ? Texts::showSummary : Texts::showDetails);
}

void LineupChangeUI::Ask(const LineupUI::OnChangePlayer& swap) {
    const PlayerBase &source = *mSetInfo.changeSrcPlayer, &destination = *mSetInfo.changeDstPlayer;
    swap(mSetInfo.teamRoster, source.cardUID, RosterType(source.rosterNO), destination.cardUID,
         RosterType(destination.rosterNO));
    AppSound::PlayUISound(UIEffectSound::Ok);
}

void LineupChangeUI::OnClickDetail() {
    // Flipped first, so the sound goes with the new state.
    ShowDetail(!isDetail);
    AppSound::PlayUISound(isDetail ? UIEffectSound::Select : UIEffectSound::UnSelect);
}

void LineupChangeUI::ClosePopup(bool isChanged) {
    // An owner can hear false and later true, if the player closes the popup before the answer to
    // a swap arrives.
    mSetInfo.onRefresh(isChanged);
    SetActive(false);
}

void LineupChangeUI::OnClickClose() {
    ClosePopup(false);
    AppSound::PlayUISound(UIEffectSound::Cancel);
}
