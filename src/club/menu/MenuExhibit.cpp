#include "club/menu/MyClubMainMenuSceneUI.h"
#include "club/scene/MyClubSceneUI.h"
#include "facts/club/MyClubManager.h"
#include "facts/locks/ContentsLock.h"
#include "foundation/app/DataCenter.h"
#include "ui/gallery/ClubGallery.h"

// The menu of a club in the middle of a season, ranked on one ladder and being placed on the other.
static const bool menuShown = ClubGallery::Add("MenuInSeason", [](const Ref<SceneObject>& stage) {
    using MyClub::LadderType;
    auto& club = *DataCenter::Inst::myClubMgr;
    club.briefSeasonInfo = {.seriesType = +MyClub::Season::SeriesType::PennantRace,
                            .leagueLevel = 3,
                            .leagueRound = 8,
                            .totalWin = 5,
                            .totalLose = 2};
    for (int match = 1; match <= MyClub::PlacementMatch::maxCount(); ++match)
        club.placementMatchRec.Set(LadderType::Action, {.matchNo = match, .result = 0});
    club.placementMatchRec.Set(LadderType::Highlight, {.matchNo = 1, .result = 0});
    club.ladders.action.SetCurrRank(7, 3240);
    MyClub::AuctionGoods offer;
    offer.pBase = club.roster->GetInvenPlayers().front();
    offer.ActiveTimer(0, 5000);
    club.auctionMgr.regist.lst = {offer};
    DataCenter::Inst::contentsLockMgr->lstLockData.clear();
    const UIResc menu(MyClubSceneUI::GetPath(MyClubSceneUI::UIType::MainMenu));
    UIBase::MakeUI<MyClubMainMenuSceneUI>(stage, menu)->ApplyPanels();
});
