#include "modes/quickmatch/room/QuickMatchRequestUI.h"

#include "cards/tables/TeamListTBL.h"
#include "facts/quickmatch/QuickMatchCommonDefineTBL.h"
#include "facts/quickmatch/QuickMatchManagerX.h"
#include "presentation/sound/AppSound.h"
#include "runtime/base/Clock.h"
#include "runtime/object/Bind.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "texts/AppStringTBL.h"
#include "texts/QuickMatch.h"
#include "ui/GameSleepUI.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"
#include "ui/pictures/EmblemUtility.h"
#include "ui/pictures/TeamArt.h"
#include "ui/widgets/UnitTweener.h"

COMPONENT(QuickMatchRequestUI)
POPUP(QuickMatchRequestUI, 37, Popup::Question, 990, UIResc(12031))  // over rewards and gifts: its time runs

namespace {
using enum QuickMatchCommonDefineData;

const QuickMatch::TeamSetInfo& LastOpponent() { return DataCenter::QuickMatchManagerX::Get().lastOpponent; }

// Since the game was started again, only the records tell of their match.
int TeamInRecords(const std::string& opponent) {
    for (auto& record : DataCenter::QuickMatchManagerX::Get().recordInfo.record)
        for (auto& match : record.lstHistory)
            if (match.name == opponent) return match.isHome ? match.awayTeamTID : match.homeTeamTID;
    return 0;
}

Shared<Sprite> EmblemOf(const std::string& opponent) {
    const bool isKnown = opponent == LastOpponent().accountName;
    if (isKnown && LastOpponent().isMyClub) return Manage::Emblem::Utility::GetUserEmblem(LastOpponent().emblemTID);
    auto pictures = TeamResourceTBL::GetData(isKnown ? LastOpponent().teamTID : TeamInRecords(opponent));
    return pictures ? Manage::Utility::GetSpriteTeamMark430(pictures->emblem_430) : nullptr;
}
}  // namespace

Ref<QuickMatchRequestUI> QuickMatchRequestUI::Active(UIState state, OnAction onAction) {
    auto popup = MainUI::Open<QuickMatchRequestUI>(UI::QuickMatchRequestUI);
    if (!popup) return {};
    popup->state = state;
    popup->onClickAction = std::move(onAction);
    return popup;
}

Ref<QuickMatchRequestUI> QuickMatchRequestUI::OpenToRequest(OnAction onAction) {
    auto popup = Active(UIState::None, std::move(onAction));
    if (popup) popup->Show(LastOpponent().accountName, Texts::anotherMatchAgainst, 0, Texts::ask, Texts::cancel);
    return popup;
}

Ref<QuickMatchRequestUI> QuickMatchRequestUI::OpenToAnswer(const std::string& name, OnAction onAction) {
    auto popup = Active(UIState::Answer, std::move(onAction));
    if (!popup) return {};
    GameSleepUI::Close();  // he who asks doesn't wait
    popup->Show(name, Texts::wantsAnotherMatch, Texts::willYouPlay, Texts::accept, Texts::decline);
    popup->StartTimer();
    return popup;
}

QuickMatchRequestUI::UIState QuickMatchRequestUI::GetState() {
    auto popup = MainUI::GetUI<QuickMatchRequestUI>(UI::QuickMatchRequestUI);
    return popup ? popup->state : UIState::None;
}

void QuickMatchRequestUI::Close() { MainUI::InactiveUI(UI::QuickMatchRequestUI); }

void QuickMatchRequestUI::Init() {
    frameUI->onTweenComplete.Add(Bind(this, [this](bool) { isUpdate = true; }));
}

void QuickMatchRequestUI::OnShown() {
    isUpdate = false;
    frameUI->SetBeginState();
    frameUI->PlayForward();
}

void QuickMatchRequestUI::Show(const std::string& name, int message, int subMessage, int ok, int cancel) {
    remainTime = 0;
    CancelCall(&QuickMatchRequestUI::AllowCancel);
    UIUtil::SetImage(sprite_Emblem, EmblemOf(name));
    UIUtil::SetText(text_Message, message, name);
    UIUtil::SetActive(text_SubMessage, subMessage > 0);
    if (subMessage > 0) UIUtil::SetText(text_SubMessage, subMessage);
    UIUtil::SetButtonName(button_OK, ok);
    UIUtil::SetButtonName(button_Cancel, cancel);
    UIUtil::SetActive(button_OK, true);
    UIUtil::SetActive(go_Timer, false);
    AllowCancel();
}

void QuickMatchRequestUI::StartTimer() {
    remainTime = float(QuickMatchCommonDefineTBL::GetData(REMATCHING_DELAY_TIME));
    UIUtil::SetActive(go_Timer, true);
    UIUtil::SetText(text_RemainSec, "{0}", int(remainTime));
}

// A request that nobody has answered stays until he takes it back.
void QuickMatchRequestUI::OnFrame() {
    if (!isUpdate || remainTime <= 0) return;
    remainTime = std::max(remainTime - float(Clock::Delta()), 0.0f);
    UIUtil::SetText(text_RemainSec, "{0}", int(std::ceil(remainTime)));
    if (remainTime <= 0) onClickAction(AnswerID::Unresponsiveness);
}

void QuickMatchRequestUI::AllowCancel() { UIUtil::SetButtonEnabled(button_Cancel, true); }

void QuickMatchRequestUI::OnClickOK() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    if (state == UIState::None) {
        state = UIState::Request;
        UIUtil::SetActive(button_OK, false);
        UIUtil::SetText(text_Message, Texts::waitingForRequest, LastOpponent().accountName);
        StartTimer();
        UIUtil::SetButtonEnabled(button_Cancel, false);
        CallLater(&QuickMatchRequestUI::AllowCancel,
                  float(QuickMatchCommonDefineTBL::GetData(REMATCHING_REQUEST_CANCLE_DELAY_TIME)));
        onRequestRematch();
    }
    onClickAction(AnswerID::Ok);
}
