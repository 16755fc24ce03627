#include "club/scene/MyClubSubScene.h"

#include "cardviews/card/CardUtility.h"
#include "club/scene/MyClubScene.h"
#include "facts/club/MyClubManager.h"
#include "facts/notification/Notification.h"
#include "foundation/app/DataCenter.h"
#include "ui/app/ShopEntry.h"

int MyClubSubScene::SceneNoOf(Type type) {
    switch (type) {
        case Type::MainMenu: return 10000000;
        case Type::TeamManageLineup: return 10010100;
        case Type::TeamManageStorageManage: return 10010200;
        case Type::TeamManageOption: return 10010300;
        case Type::TeamManageStaff: return 10010400;
        case Type::TeamManageCollection: return 10010500;
        case Type::PromoteTraining: return 10020100;
        case Type::PromoteSkill: return 10020300;
        case Type::PromoteReset: return 10020500;
        case Type::PromoteEnhance: return 10020600;
        case Type::PromoteChange: return 10020700;
        case Type::AuctionRecruit: return 10030100;
        case Type::AuctionBid: return 10030200;
        case Type::AuctionRegist: return 10030300;
        case Type::AuctionInterest: return 10030400;
        case Type::AuctionHotIssue: return 10030500;
        case Type::RecruitFAPlayer: return 10040000;
        case Type::RecruitTrade: return 10050000;
        case Type::SeasonStart:
        case Type::SeasonLoad:
        case Type::SeasonMatchMain: return 10060000;
        case Type::SeasonMatchResult: return 10060300;
        case Type::SeasonInfo: return 10060400;
        case Type::SeasonRecord: return 10060500;
        case Type::VersusAction: return 10070000;
        case Type::VersusHighlight: return 10080000;
        case Type::VersusMatchResult: return 10090000;
        default: return 0;
    }
}

// The way back leads to the menu, the ladders and the pages of the season; never from one tab to another, nor to a
// match that couldn't begin.
bool MyClubSubScene::isBackScene() const {
    return sceneType == Type::MainMenu || sceneType == Type::VersusHighlight || sceneType == Type::VersusAction ||
           sceneType >= Type::SeasonStart;
}

void MyClubSubScene::Enter() { Shop::Utility::CheckTimeLimit(sceneNo()); }

MyClubSceneUI& MyClubSubScene::sceneUI() const { return *scene.sceneUI; }
MyClubManager& MyClubSubScene::myClubMgr() { return *DataCenter::Inst::myClubMgr; }

void MyClubSubScene::MarkNewCardsSeen() { Card::Utility::MarkNewCardsSeen(); }
