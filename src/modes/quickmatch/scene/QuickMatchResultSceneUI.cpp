#include "modes/quickmatch/scene/QuickMatchResultSceneUI.h"

#include "facts/quickmatch/QuickMatchCommonDefineTBL.h"
#include "presentation/sound/AppSound.h"
#include "protocol/account/Profile.h"
#include "runtime/object/Bind.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/LayoutRect.h"
#include "runtime/ui/Selectable.h"
#include "runtime/ui/Text.h"
#include "texts/MatchResults.h"
#include "texts/Profile.h"
#include "texts/QuickMatch.h"
#include "ui/UIUtil.h"

COMPONENT(QuickMatchResultSceneUI)

void QuickMatchResultSceneUI::Init() {
    ui_Result->Init();
    ui_Result->onPageEnd = Bind(this, [this] { onPageEnd(); });
    ui_Result->onPageShown =
        Bind(this, [this] { UIUtil::SetActive(button_Opponent, ui_Result->isEndPage() && opponentID); });
}

void QuickMatchResultSceneUI::Apply(QuickMatch::Mode mode, int requestsLeft,
                                    const Shared<Match::DataManager>& matchMgr) {
    ui_Result->Apply(matchMgr);
    isRematchCount = mode == QuickMatch::Mode::vsFriend;
    FitRematch();
    rematchTimer.Active(QuickMatchCommonDefineTBL::GetData(QuickMatchCommonDefineData::REMATCHING_REQUEST_DELAY_TIME));
    Refresh(mode, requestsLeft);
}

void QuickMatchResultSceneUI::Refresh(QuickMatch::Mode mode, int requestsLeft) {
    const bool isLimited = mode == QuickMatch::Mode::vsFriend;
    rematchCount = requestsLeft;
    if (!isLimited) UIUtil::SetText(label_Rematch, Texts::rematch);
    UIUtil::SetButtonEnabled(button_Rematch, !isLimited || (rematchCount > 0 && isRematchCount));
}

void QuickMatchResultSceneUI::OnFrame() {
    if (!isRematchCount) return;
    isRematchCount = rematchCount > 0 && !rematchTimer.isExpire();
    if (isRematchCount)
        return UIUtil::SetText(label_Rematch, Texts::rematchCountDown, rematchCount, rematchTimer.minutes(),
                               rematchTimer.seconds());
    EndRematches();
}

void QuickMatchResultSceneUI::FitRematch() {
    constexpr float usual = 200, withCountDown = 330;
    button_Rematch->object().rect()->SetWidth(isRematchCount ? withCountDown : usual);
}

void QuickMatchResultSceneUI::EndRematches() {
    isRematchCount = false;
    FitRematch();
    UIUtil::SetText(label_Rematch, Texts::noRematch);
    UIUtil::SetButtonEnabled(button_Rematch, false);
}

void QuickMatchResultSceneUI::ShowOpponent(int accountID, std::string_view name) {
    opponentID = accountID;
    if (accountID) UIUtil::SetText(label_Opponent, Texts::profileOf, name);
}

void QuickMatchResultSceneUI::OnClickOpponent() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    Net::GProtocol::VisitProfile(opponentID);
}
