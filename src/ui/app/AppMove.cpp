#include "ui/app/AppMove.h"

#include <map>

#include "facts/locks/ContentsLock.h"
#include "foundation/app/DataCenter.h"
#include "foundation/settings/GameSetting.h"
#include "runtime/driver/Driver.h"
#include "texts/UIString.h"
#include "ui/MainUI.h"
#include "ui/app/AppScene.h"
#include "ui/boxes/MessageBoxUI.h"

OTHER_POPUPS(UserInfoBoxUI, MailInvenBoxUI, MissionBoxUI, OptionBoxUI, VIPViewBoxUI, FriendBoxUI, ShopBoxUI)

namespace {
struct MoveScene {
    int id;
    SceneType sceneType;
    int subScene, subTab = 0;
};
const MoveScene scenes[] = {
    // the club
    {10000000, SceneType::MyClubScene, 3},
    // line-up, storage, options, staff, collection
    {10010000, SceneType::MyClubScene, 4},
    {10010100, SceneType::MyClubScene, 4},
    {10010200, SceneType::MyClubScene, 5},
    {10010300, SceneType::MyClubScene, 6},
    {10010301, SceneType::MyClubScene, 6},
    {10010302, SceneType::MyClubScene, 6, 1},
    {10010303, SceneType::MyClubScene, 6, 2},
    {10010400, SceneType::MyClubScene, 7},
    {10010402, SceneType::MyClubScene, 7},
    {10010401, SceneType::MyClubScene, 7, 1},
    {10010403, SceneType::MyClubScene, 7, 2},
    {10010500, SceneType::MyClubScene, 8},
    {10010501, SceneType::MyClubScene, 8},
    // training and upgrade, cards into points, skills, reset, enhancement
    {10020100, SceneType::MyClubScene, 17},
    {10020200, SceneType::MyClubScene, 19},
    {10020400, SceneType::MyClubScene, 19, 1},
    {10020300, SceneType::MyClubScene, 18},
    {10020500, SceneType::MyClubScene, 20},
    {10020600, SceneType::MyClubScene, 16},
    // auction house, free agents, trade
    {10030100, SceneType::MyClubScene, 10},
    {10030200, SceneType::MyClubScene, 12},
    {10030300, SceneType::MyClubScene, 14},
    {10030400, SceneType::MyClubScene, 11},
    {10030500, SceneType::MyClubScene, 13},
    {10040000, SceneType::MyClubScene, 9},
    {10050000, SceneType::MyClubScene, 15},
    // season, versus
    {10060000, SceneType::MyClubScene, 26},
    {10060100, SceneType::MyClubScene, 26},
    {10060200, SceneType::MyClubScene, 26},
    {10060400, SceneType::MyClubScene, 35},
    {10060500, SceneType::MyClubScene, 36},
    {10070000, SceneType::MyClubScene, 22},
    {10080000, SceneType::MyClubScene, 21},
    // against the computer, anybody, a friend
    {20000000, SceneType::QuickMatchSceneX, 1},
    {20010000, SceneType::QuickMatchSceneX, 1},
    {20020000, SceneType::QuickMatchSceneX, 2},
    {20030000, SceneType::QuickMatchSceneX, 3},
    // official, custom
    {30000000, SceneType::ChampionshipScene, 6},
    {30010000, SceneType::ChampionshipScene, 6},
    {30020000, SceneType::ChampionshipScene, 1},
    // rank breaker; predictions, one pick
    {40010000, SceneType::ChallengeScene, 1},
    {50000000, SceneType::TodayModeScene, 1},
    {50010000, SceneType::TodayModeScene, 1},
    {50020000, SceneType::TodayModeScene, 2},
};

struct MovePopup {
    int id;
    const Popup* popup;
    int tab, subTab = 0;
};
const MovePopup popups[] = {
    {90020000, &UI::MailInvenBoxUI, 0},  {90030000, &UI::MailInvenBoxUI, 1}, {90031000, &UI::MailInvenBoxUI, 2},
    {90040000, &UI::FriendBoxUI, 0},     {90040100, &UI::FriendBoxUI, 0},    {90040200, &UI::FriendBoxUI, 1},
    {90040201, &UI::FriendBoxUI, 1},     {90040202, &UI::FriendBoxUI, 1, 1}, {90040300, &UI::FriendBoxUI, 2},
    {90050100, &UI::MissionBoxUI, 0},    {90050110, &UI::MissionBoxUI, 0},   {90050120, &UI::MissionBoxUI, 0, 1},
    {90050130, &UI::MissionBoxUI, 0, 2}, {90050200, &UI::MissionBoxUI, 1},   {90050300, &UI::MissionBoxUI, 2},
    {90050400, &UI::MissionBoxUI, 3},    {90060100, &UI::UserInfoBoxUI, 0},  {90060200, &UI::UserInfoBoxUI, 1},
    {90060300, &UI::UserInfoBoxUI, 2},   {90060400, &UI::UserInfoBoxUI, 3},  {90070100, &UI::OptionBoxUI, 0},
    {90070200, &UI::OptionBoxUI, 1},     {90070300, &UI::OptionBoxUI, 2},    {90070400, &UI::OptionBoxUI, 3},
    {90070500, &UI::OptionBoxUI, 4},     {90080000, &UI::VIPViewBoxUI, 0},
};

// The shop has a number for each of its kinds, 1 to 5, and five categories in each.
std::optional<MovePopup> FindShop(int id) {
    int kind = (id - 90010000) / 100 + 1, category = id % 100 / 10;
    if (id < 90010000 || kind > 5 || category > 5 || id % 10) return {};
    return MovePopup{id, &UI::ShopBoxUI, kind, category ? kind * 10 + category : 0};
}

std::optional<MovePopup> FindPopup(int id) {
    auto found = std::ranges::find(popups, id, &MovePopup::id);
    return found == std::end(popups) ? FindShop(id) : *found;
}

const Popup* lastOpened = nullptr;

std::map<const Popup*, AppMove::Opener>& Openers() {
    static std::map<const Popup*, AppMove::Opener> openers;
    return openers;
}

const bool hasGoCommand = Driver::AddCommand("go", [](const std::vector<std::string>& words, float) {
    AppMove::Action(std::stoi(words.at(0)));
    return true;
});
}  // namespace

bool AppMove::AddPopup(const Popup& popup, Opener open) { return Openers().insert_or_assign(&popup, open).second; }

void AppMove::Open(const Popup& popup, int tab, int subTab) {
    const Opener open = Openers().at(&popup);
    lastOpened = &popup;
    open(tab, subTab);
}

const Popup* AppMove::openBox() { return lastOpened && MainUI::IsActiveUI(*lastOpened) ? lastOpened : nullptr; }

void AppMove::MakeWay() {
    MainUI::ShutsUIs();
    GameSetting::IsAutoPlaying = false;
}

void AppMove::Enter(int contentsID, int moveID) {
    auto* lock =
        ContentsLock::IsLock(contentsID) ? DataCenter::Inst::contentsLockMgr->GetLockData(contentsID) : nullptr;
    if (lock && !lock->customDesc.empty())
        MessageBoxUI::Open(MsgType::Ok, lock->customDesc);
    else
        Action(moveID ? moveID : contentsID);
}

void AppMove::Action(int moveID, int subTab) {
    auto scene = std::ranges::find(scenes, moveID, &MoveScene::id);
    auto popup = FindPopup(moveID);
    if (ContentsLock::IsLock(moveID)) {
        MessageBoxUI::Open(MsgType::Ok, Texts::opensLaterPlayOn);
        return;
    }
    if (scene == std::end(scenes) && !popup) return;
    MainUI::ShutsUIs();
    if (popup) return Open(*popup->popup, popup->tab, subTab < 0 ? popup->subTab : subTab);
    // A match is left by its own menu, which says what that costs.
    if (auto match = AppScene::scene(); match && AppScene::sceneType() == SceneType::GamePlayScene)
        return void(match->OnBack());
    AppScene::Load(scene->sceneType, scene->subScene, scene->subTab, true);
}
