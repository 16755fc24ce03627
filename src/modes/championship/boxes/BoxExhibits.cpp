// The boxes and pages that championships open by themselves, for the gallery: among them what no road leads to.
#include "foundation/AppString.h"
#include "modes/championship/boxes/ChampionshipExitBoxUI.h"
#include "modes/championship/boxes/ChampionshipMatchMakingUI.h"
#include "modes/championship/boxes/ChampionshipResultBoxUI.h"
#include "modes/championship/boxes/ChampionshipRoomResultPageUI.h"
#include "modes/championship/scene/ChampionshipBottomTabUI.h"
#include "texts/ChampionshipRooms.h"
#include "ui/gallery/ClubGallery.h"
#include "ui/pictures/IconUtility.h"

namespace Championship {
namespace {
constexpr const char* cupName = "Sunday cup of the Harbour League";

ChampionshipQuit MakeUpQuit(DrawRecType drawType) {
    ChampionshipQuit quit{.roomName = cupName, .roundOf = 4};
    quit.userMatch = MakeShared<RoundMatch>();
    quit.userMatch->ApplyResult(2, 4, drawType == DrawRecType::None ? 7 : 4);
    quit.userMatch->ApplyDraw(drawType, 8, 11);
    quit.enemyInfo = MakeShared<User>();
    quit.enemyInfo->accountName = "Castellane";
    quit.enemyInfo->accountExp = 4000;
    quit.enemyInfo->emblemTID = 3;
    return quit;
}

const bool showsBoxes[] = {
    ClubGallery::Add("CupLeft",
                     [](auto&) {
                         auto quit = MakeUpQuit(DrawRecType::HIT);
                         quit.rewardItem = {Manage::Utility::GetMoneyItemTID(MoneyType::Gold), 1500};
                         ChampionshipExitBoxUI::Open(quit, {});
                     }),
    ClubGallery::Add("CupLeftEmpty", [](auto&) { ChampionshipExitBoxUI::Open(MakeUpQuit(DrawRecType::None), {}); }),
    ClubGallery::Add("CupTryoutSearch", [](auto&) { ChampionshipMatchMakingUI::Open(cupName, 30, {}); }),
    ClubGallery::Add("CupResult",
                     [](auto&) {
                         MatchNews news{.roomName = cupName, .roundName = "Final", .rival = MakeUpQuit({}).enemyInfo};
                         news.ownScore = 3;
                         news.rivalScore = 5;
                         news.wayOn = AppString::GetString(Texts::lostTheFinal);
                         news.reward = {Manage::Utility::GetMoneyItemTID(MoneyType::Gold), 1500};
                         ChampionshipResultBoxUI::Open(news);
                     }),
    ClubGallery::Add(
        "CupRoomResult",
        [](auto& stage) {
            RoomInfo room;
            room.roomName = cupName;
            room.isJoinRoom = true;
            room.totalRoundNo = 4;
            User user;
            user.roundNo = 3;
            UIBase::MakeUI<ChampionshipRoomResultPageUI>(stage, UIResc("widgets", "CupRoomResult"))->Apply(room, user);
        }),
    ClubGallery::Add("CupTabs", [](auto& stage) {
        auto bar = ChampionshipBottomTabUI::Load(stage);
        bar->Set(0, ChampionshipSubSceneType::OfficialLobby, true);
        bar->Set(1, ChampionshipSubSceneType::CustomLobby, false);
    })};
}  // namespace
}  // namespace Championship
