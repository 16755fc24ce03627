#include "cardviews/lineup/manage/LineupManageUI.h"
#include "net/Request.h"
#include "protocol/club/Lineup.h"
#include "protocol/club/TeamDecks.h"
#include "protocol/packets/CardPackets.h"
#include "tests/club/InClub.h"
#include "tests/protocol/Fresh.h"

using namespace Net::GProtocol;
using LineupUI::SubTab;

struct CardsFresh : Fresh<InClub> {
    static std::function<void()> At(Place place) {
        return [place] { scene()->ChangeSubScene(place); };
    }
    static std::function<void()> LineupAt(SubTab tab) {
        return [tab] {
            scene()->ChangeSubScene(Place::TeamManageLineup);
            Driver::FindVisible("TeamManageLineupSceneUI")->GetBelow<LineupManageUI>()->OnSubTabChange(tab);
        };
    }
};

TEST_F(CardsFresh, PlacesShowWhoPlaysWhoIsSpareAndWhichDecksCount) {
    constexpr int stranger = 1176191, another = 1104190, pride = 1011, boughtSlot = 3;
    ASSERT_TRUE(Found());
    SetMoney(MoneyType::Gold, 1'000'000);
    SetMoney(MoneyType::Cash, 1000);
    const int spare = Give(stranger), farmhand = Give(another), rival = Give(pitcher(2)->cardTID());
    // The first visit sees which slots for decks are new.
    ASSERT_TRUE(Reload() && Visit(Place::TeamManageLineup) && Visit(Place::MainMenu));
    const char *lineup = "TeamManageLineupSceneUI", *farm = "TeamManageStorageManageSceneUI",
               *decks = "TeamManageTeamDeckUI";
    auto leave = At(Place::MainMenu), atFarm = At(Place::TeamManageStorageManage),
         atDecks = At(Place::TeamManageCollection);
    auto levelUp = [] {
        UserInfo::Inst().account.accountExp = 100'000;
        UserInfo::changed.Raise();
    };
    const Case cases[] = {
        {"two starters change places", lineup, LineupAt(SubTab::Inventory), leave,
         [] { OnSend_R_MYCLUB_LINEUP_SWAP(pitcher(0)->cardUID, pitcher(1)->cardUID); }},
        {"a spare card comes in", lineup, LineupAt(SubTab::Inventory), leave,
         [=] { OnSend_R_MYCLUB_LINEUP_REGIST_FROM_INVEN(pitcher(2)->cardUID, rival); }},
        {"a deck comes on a slot", lineup, LineupAt(SubTab::TeamDeck), leave,
         [] { OnSend_R_MYCLUB_TEAMDECK_EQUIP(1, pride); }},
        {"a card goes to the farm", farm, atFarm, leave, [=] { OnSend_R_MYCLUB_FARM_REGIST({farmhand}); }},
        {"the farm grows", farm, atFarm, leave, [] { OnSend_R_MYCLUB_FARM_EXTEND(roster().storageMaxCount()); }},
        {"a card is released", farm, atFarm, leave, [=] { Request(Net::R_MYCLUB_CARD_CHANGE_TRAINING{{spare}}); }},
        {"a slot is bought", decks, atDecks, leave, [] { OnSend_R_MYCLUB_TEAMDECK_SLOT_EXTEND(boughtSlot); }},
        {"a reward brings the level that a slot has waited for", decks, atDecks, leave, levelUp}};
    for (auto& each : cases) Check(each);
}
