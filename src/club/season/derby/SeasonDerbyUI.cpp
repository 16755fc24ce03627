#include "club/season/derby/SeasonDerbyUI.h"

#include "cards/PlayerBase.h"
#include "cardviews/card/UnitCardUI.h"
#include "club/season/derby/SeasonDerbyDuelUI.h"
#include "facts/season/SeasonUtility.h"
#include "facts/season/events/DerbyTurn.h"
#include "facts/season/events/HRDerby.h"
#include "facts/season/schedule/ScheduleManager.h"
#include "presentation/sound/AppSound.h"
#include "protocol/season/Derby.h"
#include "runtime/base/Clock.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/SeasonDerby.h"
#include "ui/UIUtil.h"
#include "ui/widgets/cards/UnitTeamUI.h"

COMPONENT(SeasonDerbyUI)

using MyClub::Utility::scheduleMgr;

namespace {
// A duel is told in these seconds: who meets, how the balls fly, and what came of it.
constexpr float introduced = 1, decided = 2.6f, over = 4.6f;

const std::string& NameOf(const Match::HRDerbyPlayerEx& side) { return side.player->player->name(); }

bool hasBatted(const Match::HRDerbyRound& duel) { return duel.isPlaying && !duel.isDraw(); }
}  // namespace

void SeasonDerbyUI::Apply() {
    auto& derby = scheduleMgr().hrDerby;
    go_Hero->SetActive(false);
    go_Page->SetActive(bool(derby));
    if (!derby) return void(Net::GProtocol::OnSend_R_SEASON_HRDERBY_INFO());
    if (derby->isOver()) return ShowHero();  // whom he hasn't seen yet
    isShowing = false;
    told.clear();
    for (auto& duel : derby->rounds.rounds) told.push_back(duel.isResult);
    ShowBracket();
    ShowNext();
    if (auto* own = derby->GetPlayerRound(); own && hasBatted(*own)) PlayRound();
}

void SeasonDerbyUI::ShowBracket() {
    const Match::HRDerby& derby = *scheduleMgr().hrDerby;
    auto isKnown = [&](const Match::HRDerbyRound& duel, int from) {
        for (size_t i = 0; i < told.size(); ++i) {
            auto& before = derby.rounds.rounds[i];
            if (before.noRound == duel.noRound - 1 && before.playIndex == from) return bool(told[i]);
        }
        return true;
    };
    for (size_t i = 0; i < uiDuels.size(); ++i) {
        Match::HRDerbyRound shown = derby.rounds.rounds[i];
        if (!isKnown(shown, shown.awayIndex)) shown.awayPlayer.reset();
        if (!isKnown(shown, shown.homeIndex)) shown.homePlayer.reset();
        uiDuels[i]->Apply(shown, told[i]);
        uiDuels[i]->SetNext(!told[i] && shown.isUserCtrl && shown.isValid());
    }
}

void SeasonDerbyUI::ShowNext() {
    Match::HRDerby& derby = *scheduleMgr().hrDerby;
    const bool isFinal = derby.roundNumber() == derby.noMaxRound();
    Match::HRDerbyRound* own = derby.GetPlayerRound();
    UIUtil::SetActive(button_Simulate, own);
    UIUtil::SetText(text_Go, own ? Texts::stepUpInDerby : isFinal ? Texts::watchDerbyFinal : Texts::watchDerbyRound);
    if (own)
        UIUtil::SetText(text_Line, isFinal ? Texts::derbyOwnFinalNext : Texts::derbyOwnDuelNext,
                        NameOf(*own->GetUserPlayer()), NameOf(*own->GetAIPlayer()));
    else
        UIUtil::SetText(text_Line, Texts::derbyOwnManOut, derby.players.FindUserControlPlayer()->player->name());
}

// Whoever hasn't batted by hand is reckoned. The same seed gives the same home runs, however often it is asked for.
void SeasonDerbyUI::PlayRound() {
    Match::HRDerby& derby = *scheduleMgr().hrDerby;
    for (size_t i = 0; i < told.size(); ++i) {
        Match::HRDerbyRound& duel = derby.rounds.rounds[i];
        if (duel.noRound != derby.roundNumber()) continue;
        told[i] = hasBatted(duel);
        if (told[i]) continue;
        duel.awayPlayer->Reset(), duel.homePlayer->Reset();
        ReckonDuel(derby, duel);
    }
    isShowing = Net::GProtocol::OnSend_R_SEASON_HRDERBY_RESULT().isOK();
    current = told.size();
    UIUtil::SetActive(button_Simulate, !isShowing);
}

void SeasonDerbyUI::TellRound() {
    UIUtil::SetText(text_Go, Texts::hurryDerby);
    ShowBracket();
    TellNext();
}

void SeasonDerbyUI::TellNext() {
    const Match::HRDerby& derby = *scheduleMgr().hrDerby;
    passed = 0;
    isResultOut = false;
    for (current = 0; current < told.size(); ++current) {
        auto& duel = derby.rounds.rounds[current];
        if (told[current] || !duel.isResult) continue;
        uiDuels[current]->SetNext(true);
        return UIUtil::SetText(text_Line, Texts::derbyDuelStarts, NameOf(*duel.awayPlayer), NameOf(*duel.homePlayer));
    }
    if (derby.isOver()) return ShowHero();
    isShowing = false;
    ShowBracket();
    ShowNext();
}

void SeasonDerbyUI::TellResult() {
    Match::HRDerbyRound& duel = scheduleMgr().hrDerby->rounds.rounds[current];
    isResultOut = told[current] = true;
    ShowBracket();
    AppSound::PlayUISound(UIEffectSound::RewardShow);
    const auto& winner = *duel.GetWinner();
    const auto& loser = &winner == &*duel.awayPlayer ? *duel.homePlayer : *duel.awayPlayer;
    const bool isFinal = duel.noRound == scheduleMgr().hrDerby->noMaxRound();
    UIUtil::SetText(text_Line, isFinal ? Texts::derbyFinalTold : Texts::derbyDuelTold, NameOf(winner),
                    winner.totalCount, NameOf(loser), loser.totalCount);
}

void SeasonDerbyUI::OnFrame() {
    if (!isShowing || current >= told.size()) return;
    passed += Clock::Delta();
    if (passed >= over) return TellNext();
    if (passed >= decided) return isResultOut ? void() : TellResult();
    if (passed >= introduced)
        uiDuels[current]->Tell(scheduleMgr().hrDerby->rounds.rounds[current],
                               std::min((passed - introduced) / (decided - introduced), 0.99f));
}

void SeasonDerbyUI::ShowHero() {
    Match::HRDerby& derby = *scheduleMgr().hrDerby;
    Match::HRDerbyRound& final = *derby.rounds.GetRound(derby.noMaxRound(), 1);
    const Match::HRDerbyPlayer& hero = *final.GetWinner()->player;
    const auto [fewer, more] = std::minmax({final.awayPlayer->totalCount, final.homePlayer->totalCount});
    go_Hero->SetActive(true);
    go_HeroIsOwn->SetActive(hero.isUserCtrl);
    unit_Hero->Apply(hero.player);
    unit_HeroTeam->Apply(hero.teamID);
    UIUtil::SetText(text_HeroName, hero.player->name());
    UIUtil::SetText(text_HeroFigures, Texts::derbyHeroFigures, hero.totalCount, int(hero.maxDistance), more, fewer);
    AppSound::PlayBGMSound(BGMSoundType::InGame_Win);
}

void SeasonDerbyUI::OnHidden() {
    if (AppSound::isPlaying(BGMSoundType::InGame_Win)) AppSound::PlayRandomBGM();
}

void SeasonDerbyUI::OnClickGo() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    const auto* own = scheduleMgr().hrDerby->GetPlayerRound();
    if (!isShowing) return own && !hasBatted(*own) ? onStepUp() : PlayRound();
    passed = isResultOut ? over : decided;
}

void SeasonDerbyUI::OnClickSimulate() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    PlayRound();
}

// In the service the derby ended with its last duel, here with its champion's moment.
void SeasonDerbyUI::OnClickLeave() {
    auto& league = scheduleMgr();
    AppSound::PlayUISound(UIEffectSound::Ok);
    isShowing = false;
    league.scheduleInfo.hrDerbyIndex = league.GetMatchPlaying()->GetHRDerby();
    onOver();
}
