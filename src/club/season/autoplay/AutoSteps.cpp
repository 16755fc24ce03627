#include "cards/items/ItemManager.h"
#include "club/scene/MyClubScene.h"
#include "club/season/autoplay/AutoPlayer.h"
#include "club/season/flow/MyClubSeasonMatchResultScene.h"
#include "club/season/flow/SeasonFlow.h"
#include "facts/match/DataManager.h"
#include "facts/season/SeasonUtility.h"
#include "facts/season/schedule/ScheduleManager.h"
#include "foundation/settings/GameSetting.h"
#include "protocol/season/SeasonMatch.h"
#include "runtime/base/Clock.h"
#include "texts/AutoPlay.h"
#include "texts/TranslatedString.h"

namespace MyClub::Auto {
namespace {
using Place = MyClubSubScene::Type;

class Base : public IState {
protected:
    static AutoPlayer& player() { return AutoPlayer::Inst(); }
    static const Config& config() { return player().autoCfg(); }
    static Season::ScheduleManager& scheduleMgr() { return Utility::scheduleMgr(); }
    static Ref<MyClubScene> scene() { return AppScene::scene<MyClubScene>(); }
    static bool IsScene(Place type) { return scene() && scene()->currentType() == type; }

    static int TicketUID() {  // 0 without one
        auto ticket = ItemManager::Inst().GetItemByEffectType(ItemEffectType::QuickTicket);
        return ticket && ticket->itemCount() > 0 ? ticket->itemUID : 0;
    }

    static void Stop(int reason) {
        player().LOG(reason);
        player().Stop();
    }

    static void StopIfDue() {
        int beyond = player().curPlayCount() - config().maxPlayCount;
        if (config().isPlayHRDerby && scheduleMgr().isPlayHRDerby()) return Stop(Texts::autoPlayStopsForDerby);
        if (config().isPlayAllStar && scheduleMgr().isPlayAllStar()) return Stop(Texts::autoPlayStopsForAllStars);
        if (config().seriesType < scheduleMgr().seriesType()) return Stop(Texts::autoPlayEndsWithStage);
        if (beyond > 0 || (beyond == 0 && config().matchResult && IsScene(Place::SeasonMatchResult)))
            Stop(Texts::autoPlayIsDone);
    }
};

// Time runs faster in these.
class Hurried : public Base {
public:
    void Enter() override { Clock::SetTimeScale(config().timeScale); }
    void Exit() override { Clock::SetTimeScale(1); }
};

class Entry : public Base {
    void Enter() override {
        if (!scheduleMgr().isValid()) return Stop(Texts::noSeasonUnderWay);
        player().Next(Step::RoundCheck);
    }
};

class RoundCheck : public Base {
    void Enter() override {
        if (scheduleMgr().scheduleInfo.isMatchWaiting() && scheduleMgr().GetUserMatchPlay()) player().Start();
        StopIfDue();
    }

    void Execute() override {
        if (IsScene(Place::SeasonMatchMain)) player().Next(StartRound());
    }

    static Step StartRound() {
        if (!scheduleMgr().scheduleInfo.isMatchWaiting()) {
            Net::GProtocol::OnSend_R_SEASON_MATCH_CONTINUE();
            return Step::MatchDoing;
        }
        if (scheduleMgr().GetUserMatchPlay()) return Step::MatchCheck;
        scheduleMgr().scheduleInfo.matchState = Season::MatchState::Finish;  // a day off: the others play
        scene()->ChangeSubScene(Place::SeasonMatchFinish);
        return Step::NextRound;
    }
};

class MatchCheck : public Base {
    void Execute() override {
        if (!IsScene(Place::SeasonMatchMain)) return;
        if (config().playType == Match::PlayType::Quick && !TicketUID()) return Stop(Texts::noFastForwardLeft);
        player().Next(Step::MatchStart);
    }
};

class MatchStart : public Hurried {
    void Enter() override {
        Hurried::Enter();
        scheduleMgr().scheduleInfo.matchState = Season::MatchState::Waiting;
    }

    void Execute() override {
        if (!IsScene(Place::SeasonMatchMain)) return;
        Match::PlayType playType = config().playType;
        scheduleMgr().ApplyPlayType(playType, playType, Match::PlayStyle::All, false);
        bool isTicketDue = config().itemCheckFlag[+playType], isSkipped = GameSetting::isSeasonReplaySkip;
        int ticket = isTicketDue || isSkipped ? TicketUID() : 0;
        if (isTicketDue && !ticket) player().LOG(Texts::noFastForwardLeft);
        Season::SendMatchStart(playType, Match::PlayStyle::All, ticket, isSkipped && ticket);
        player().Next(Step::MatchDoing);
    }
};

class MatchDoing : public Base {
    void Execute() override {
        if (IsScene(Place::SeasonMatchResult)) player().Next(Step::MatchResult);
    }
};

class MatchResult : public Hurried {
    void Enter() override {
        Hurried::Enter();
        StopIfDue();
    }

    void Execute() override {
        if (IsScene(Place::SeasonMatchResult))
            player().Next(config().isNextRound ? Step::NextRound : Step::MatchResultEx);
    }
};

// Lets the result stand for a while, then turns its pages.
class MatchResultEx : public Hurried {
    void Enter() override {
        Hurried::Enter();
        viewTimer.ActiveRealSeconds(config().resultViewTime);
    }

    void Execute() override {
        if (!viewTimer.isExpire()) return;
        auto result = MyClubScene::Current<MyClubSeasonMatchResultScene>();
        if (result && !result->isEndPage()) return result->NextPage();
        player().Next(Step::NextRound);
    }

    ExpireTimer viewTimer;
};

class NextRound : public Base {
    // The result has moved the schedule on already, so it is left as by its own button.
    void Enter() override {
        if (auto result = MyClubScene::Current<MyClubSeasonMatchResultScene>()) result->OnNextMatch();
    }

    void Execute() override {
        if (IsScene(Place::SeasonMatchMain)) return player().Next(Step::RoundCheck);
        if (IsScene(Place::SeasonFinish) || IsScene(Place::SeasonResult)) Stop(Texts::autoPlayEndsWithSeason);
    }
};
}  // namespace
}  // namespace MyClub::Auto

void MyClub::AutoPlayer::AddSteps() {
    using Auto::Step;
    stepMgr.Add(Step::Entry, std::make_shared<Auto::Entry>());
    stepMgr.Add(Step::RoundCheck, std::make_shared<Auto::RoundCheck>());
    stepMgr.Add(Step::MatchCheck, std::make_shared<Auto::MatchCheck>());
    stepMgr.Add(Step::MatchStart, std::make_shared<Auto::MatchStart>());
    stepMgr.Add(Step::MatchDoing, std::make_shared<Auto::MatchDoing>());
    stepMgr.Add(Step::MatchResult, std::make_shared<Auto::MatchResult>());
    stepMgr.Add(Step::MatchResultEx, std::make_shared<Auto::MatchResultEx>());
    stepMgr.Add(Step::NextRound, std::make_shared<Auto::NextRound>());
}
