/*
 * Lets the user set up one of today's games before it is played. Open stores the callback and
 * fills both sides from the match and its detail; taps then go through ChooseTeam and
 * ChooseLength, which keep the choice in userSide and playRuleType. OnPlay passes that choice to
 * OnReadyGame, and once the match has been prepared it closes the popup and runs the callback.
 */
#include "modes/today/play/TodayMatchPlayPopupUI.h"

#include "cardviews/card/PlayerCard.h"
#include "facts/quickmatch/QuickMatchUtility.h"
#include "facts/today/TodayModeManager.h"
#include "facts/today/TodayModeUtility.h"
#include "foundation/app/DataCenter.h"
#include "modes/today/play/TodayModeMatch.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Bind.h"
#include "runtime/object/Reflect.h"
#include "texts/TodayPlay.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"
#include "ui/boxes/MessageBoxUI.h"
#include "ui/widgets/UnitChoiceUI.h"
#include "ui/widgets/cards/UnitTeamUI.h"

COMPONENT(TodayMatchPlayPopupUI::TeamInfo)
COMPONENT(TodayMatchPlayPopupUI)
POPUP(TodayMatchPlayPopupUI, 57, Popup::Page, 950, UIResc(14020))

using Today::TeamDetailInfo;

namespace {
// This season's, as the league tells it; else the one on his card.
const auto* SeasonOf(int pitcherTID, const TeamDetailInfo& detail) {
    const auto* starter = detail.roster.startPitcher();
    // The roster's starter may be another man than the one displayed, so his figures count if the
    // cards agree. The result is null when the table has no row either.
    if (starter && starter->cardTID == pitcherTID) return &starter->liveRecord;
    auto row = PlayerBaseRecordTBL::GetData(pitcherTID);
    return row ? &row->baseRecord : nullptr;
}
}  // namespace

void TodayMatchPlayPopupUI::TeamInfo::Apply(const Today::TeamInfo& club, const TeamDetailInfo& detail) {
    using enum PlayerBaseRecord;
    // A startPitcherTID of 0 means that none is named, and the utility supplies one for the club.
    // Name, record and card all use this one number, so they can't disagree.
    const int pitcherTID =
        club.startPitcherTID ? club.startPitcherTID : TodayModeUtility::GetTempStartPitcherTID(club.teamTID);
    unit_Team->Apply(club.teamTID);
    UIUtil::SetText(label_Rank, Texts::placeInTheLeague, detail.rank);
    UIUtil::SetText(label_AVG, "{0:.000}", detail.AVG);
    UIUtil::SetText(label_ERA, "{0:0.00}", detail.ERA);
    TodayModeUtility::SetStartPitcherText(label_StartPitcher, pitcherTID);
    if (auto* season = SeasonOf(pitcherTID, detail))
        UIUtil::SetText(label_StartPitcherRecord, "{0}-{1}/{2:F2}", (*season)[+WIN], (*season)[+LOSE], (*season)[+ERA]);
    playerCard->SetPlayer(pitcherTID);
}

void TodayMatchPlayPopupUI::Open(const std::string& gameKey, Action<> onPlay) {
    auto popup = MainUI::Open<TodayMatchPlayPopupUI>(UI::TodayMatchPlayPopupUI);
    popup->onPlay = std::move(onPlay);
    popup->Apply(gameKey);
}

void TodayMatchPlayPopupUI::Close() { MainUI::InactiveUI(UI::TodayMatchPlayPopupUI); }

void TodayMatchPlayPopupUI::Init() {
    for (auto side : {FieldType::Away, FieldType::Home})
        (side == FieldType::Home ? home : away)->toggle->onChosen = Bind(this, [this, side] { ChooseTeam(side); });
    for (int i = 0; auto& toggle : toggle_Inning) {
        // The place in the list is the length itself, so the toggles have to stand in the order of
        // PlayRuleType. The lambda copies the value, since i moves on.
        const auto length = PlayRuleType(i++);
        toggle->SetName(QuickMatch::Utility::GetInningName(length));
        toggle->onChosen = Bind(this, [this, length] { ChooseLength(length); });
    }
}

void TodayMatchPlayPopupUI::Apply(const std::string& key) {
    auto& live = DataCenter::Inst::todayMgr->live;
    auto* match = live.matchMgr.Get(key);
    auto* detail = live.matchDetailInfoMgr.Get(key);
    // Date and named starters come from the match, ranks and averages from the detail, so both are
    // needed. Leaving here keeps the old gameKey.
    if (!match || !detail) return Close();
    gameKey = key;
    const DateTime date = match->matchDate;
    UIUtil::SetText(label_MatchDate, "{0}.{1}.{2}", date.year(), date.month(), date.day());
    away->Apply(match->away, detail->away);
    home->Apply(match->home, detail->home);
    // Each successful opening starts again from the home side and Inning1. Going through the same
    // methods as a tap keeps fields and toggles in step.
    ChooseTeam(FieldType::Home);
    ChooseLength(PlayRuleType::Inning1);
}

void TodayMatchPlayPopupUI::ChooseTeam(FieldType side) {
    userSide = side;
    away->toggle->Set(side == FieldType::Away);
    home->toggle->Set(side == FieldType::Home);
}

void TodayMatchPlayPopupUI::ChooseLength(PlayRuleType length) {
    playRuleType = length;
    // Sets every toggle, not just the tapped one, so the former choice goes off: for length 2, the
    // toggle at index 2 is on and the others are off.
    for (int i = 0; auto& toggle : toggle_Inning) toggle->Set(i++ == +length);
}

// A new day may have begun since the popup was opened.
void TodayMatchPlayPopupUI::OnPlay() {
    AppSound::PlayUISound(UIEffectSound::Select);
    auto* detail = DataCenter::Inst::todayMgr->live.matchDetailInfoMgr.Get(gameKey);
    // The null test comes first, as the detail is dereferenced in the second half. If either fails
    // the popup stays open behind the message and onPlay isn't called.
    if (!detail || !TodayModeUtility::OnReadyGame(*detail, userSide, playRuleType))
        return void(MessageBoxUI::Open(MsgType::Ok, Texts::cannotBePlayedAnyMore));
    Close();
    onPlay();
}

void TodayMatchPlayPopupUI::OnClose() {
    AppSound::PlayUISound(UIEffectSound::Cancel);
    Close();
}
