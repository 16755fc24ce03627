// The panels that tell of somebody's club, each by itself.
#include "account/UserInfo.h"
#include "cards/items/ItemManager.h"
#include "cards/teamdeck/TeamDeckListTBL.h"
#include "club/lineup/MyClubLineupViewBoxUI.h"
#include "club/lineup/SeasonLineupViewBoxUI.h"
#include "club/lineup/UserLineupViewUI.h"
#include "facts/club/MyClubManager.h"
#include "facts/club/coach/TeamHeadCoach.h"
#include "foundation/app/DataCenter.h"
#include "ui/UIManager.h"
#include "ui/gallery/ClubGallery.h"

namespace {
Ref<UIManager> Holder(const Ref<SceneObject>& stage) {
    auto holder = stage->GetOrAdd<UIManager>();
    holder->NewBases(1);
    return holder;
}

int AnyCoach() { return MyClubHeadCoachKindTBL::GetDatas().back().TID; }

const bool showsList = ClubGallery::Add("UserLineupList", [](const Ref<SceneObject>& stage) {
    LineupUI::SeasonViewSetInfo view;
    view.manageInfo->teamRoster = DataCenter::Inst::myClubMgr->roster;
    PlayerList pitchers = view.manageInfo->GetLineupPlayerList();
    pitchers[0]->fatigue = 12;
    pitchers[1]->useStamina = 30;
    UserLineupViewListUI::Active(Holder(stage), 0, {})->Apply(view.manageInfo);
});

const bool showsEquipment = ClubGallery::Add("UserLineupEquipment", [](const Ref<SceneObject>& stage) {
    auto uniform = ItemTBL::GetData(ItemTBL::GetItemTID(ItemEffectType::Uniform));
    UserLineupViewMyClubEquipUI::Active(Holder(stage), 0, {})->Apply(uniform->TID, int(uniform->itemEffectValue), 0, 0);
});

const bool showsCoach = ClubGallery::Add("UserLineupCoach", [](const Ref<SceneObject>& stage) {
    MyClub::TeamHeadCoach coach;
    coach.ApplyCoach(AnyCoach(), 3 * 86400);
    UserLineupViewMyClubSeasonUI::Active(Holder(stage), 0, {})->Apply(coach, true);
});

const bool showsLadders = ClubGallery::Add("UserLineupLadders", [](const Ref<SceneObject>& stage) {
    auto decks = TeamDeckListTBL::GetDatas();
    UserLineupViewMyClubVersusUI::Active(Holder(stage), 0, {})
        ->Apply(true, AnyCoach(), {1840, 64, 31, 5, 64, 11, 128}, {1215, 22, 19, 1, 52.4f, 6, 940},
                std::array<TeamDeckData, 2>{{{1, decks.front().TID}, {2, decks.back().TID}}});
});

const bool showsClubBox = ClubGallery::Add("ClubLineupBox", [](const Ref<SceneObject>&) {
    auto view = MyClubLineupViewBoxUI::GetSetInfo();
    view->manageInfo = LineupUI::SeasonViewSetInfo().manageInfo;
    view->manageInfo->teamTID = DataCenter::Inst::myClubMgr->teamTID;
    view->manageInfo->teamRoster = DataCenter::Inst::myClubMgr->roster;
    view->account.accountName = "Marlow";
    view->userEmblemTID = UserInfo::Inst().emblemTID();
    view->headCoachTID = AnyCoach();
    view->teamDeckTIDs = {TeamDeckListTBL::GetDatas().front().TID};
    view->useRecord = true;
    view->actionRec = {1840, 64, 31, 5, 64, 11, 128};
    MyClubLineupViewBoxUI::Open(view);
});

const bool showsSeasonBox = ClubGallery::Add("SeasonLineupBox", [](const Ref<SceneObject>&) {
    auto view = SeasonLineupViewBoxUI::GetSetInfo();
    view->manageInfo->teamTID = DataCenter::Inst::myClubMgr->teamTID;
    view->manageInfo->teamRoster = DataCenter::Inst::myClubMgr->roster;
    SeasonLineupViewBoxUI::Open(view);
});
}  // namespace
