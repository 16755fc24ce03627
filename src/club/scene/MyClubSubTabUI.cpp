#include "club/scene/MyClubSubTabUI.h"

#include "facts/club/MyClubCommonDefineTBL.h"
#include "runtime/object/Reflect.h"
#include "texts/Club.h"
#include "ui/boxes/MessageBoxUI.h"
#include "ui/frames/TabFrameUI.h"

COMPONENT(MyClubSubTabUI)

namespace {
struct ClubTab {
    MyClubSubScene::Type type;
    int title;
    std::vector<Notification::Type> news;
};
using ClubTabs = std::array<ClubTab, TabFrameUI::MAIN_TAB_MAX>;

const ClubTabs* TabsAround(MyClubSubScene::Type type) {
    using Place = MyClubSubScene::Type;
    using enum Notification::Type;
    static const ClubTabs bars[] = {
        {{{Place::TeamManageLineup, Texts::menuLineup, {C_NewCard}},
          {Place::TeamManageStorageManage, Texts::menuFarm, {C_NewCard}},
          {Place::TeamManageOption, Texts::coachAndKit, {MyClubHeadCoach, MyClubUniform, MyClubPatch}},
          {Place::TeamManageStaff, Texts::staff, {MyClubFarmCoach, MyClubScouter, MyClubTrainer}},
          {Place::TeamManageCollection, Texts::menuTeamDecks}}},
        {{{Place::PromoteEnhance, Texts::menuEnhance},
          {Place::PromoteTraining,
           Texts::menuTraining,
           {C_MyClubExpMax_Lineup, C_MyClubExpMax_Storage, C_MyClubExpMax_Inven, C_MyClubTrainingMax_Lineup,
            C_MyClubTrainingMax_Storage, C_MyClubTrainingMax_Inven, C_NewCard}},
          {Place::PromoteSkill, Texts::menuSkills},
          {Place::PromoteChange, Texts::menuPoints},
          {Place::PromoteReset, Texts::menuReset}}},
        {{{Place::AuctionRecruit, Texts::menuMarket},
          {Place::AuctionBid, Texts::menuMyBids, {MyClubAuctionBid}},
          {Place::AuctionRegist, Texts::menuMyOffers, {MyClubAuctionRegist}},
          {Place::AuctionInterest, Texts::menuWatchList},
          {Place::AuctionHotIssue, Texts::menuHeadlines}}}};
    for (auto& bar : bars)
        if (std::ranges::count(bar, type, &ClubTab::type)) return &bar;
    return nullptr;
}
}  // namespace

std::vector<MyClubSubScene::Type> MyClubSubTabUI::GetSubSceneTypeList(MyClubSubScene::Type type) {
    std::vector<MyClubSubScene::Type> types;
    if (auto* tabs = TabsAround(type))
        for (auto& tab : *tabs) types.push_back(tab.type);
    return types;
}

void MyClubSubTabUI::Init() {
    tabFrameUI->Init();
    SetActive(false);
}

void MyClubSubTabUI::Apply(MyClubSubScene::Type current) {
    currentType = current;
    auto types = GetSubSceneTypeList(current);
    SetActive(!types.empty());
    if (types.empty()) return;
    if (types != shownTypes) Describe(types);
    tabFrameUI->SelectTabByIndex(+current, true);
}

void MyClubSubTabUI::Describe(const std::vector<MyClubSubScene::Type>& types) {
    shownTypes = types;
    for (int i = 0; auto& tab : *TabsAround(types.front()))
        tabFrameUI->SetTab(i++, {.titleStringTID = tab.title,
                                 .index = +tab.type,
                                 .contentsID = MyClubSubScene::SceneNoOf(tab.type),
                                 .notiTypes = tab.news,
                                 .onClickIndex = Bind(this, &MyClubSubTabUI::OnClickTab)});
    tabFrameUI->Apply();
}

void MyClubSubTabUI::OnClickTab(int index) {
    auto type = MyClubSubScene::Type(index);
    if (type != currentType && !EntryException(type)) onClickTab(type);
}

bool MyClubSubTabUI::EntryException(MyClubSubScene::Type type) {
    if (type != MyClubSubScene::Type::AuctionHotIssue ||
        MyClubCommonDefineTBL::GetData(MyClubCommonDefineData::AuctionHotIssueOnOff))
        return false;
    MessageBoxUI::Open(MsgType::Ok, Texts::noHeadlines);
    return true;
}
