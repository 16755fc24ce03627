#include "club/menu/MyClubMainMenuSceneUI.h"

#include "facts/championship/ChampionshipManager.h"
#include "facts/club/MyClubManager.h"
#include "facts/locks/ContentsID.h"
#include "facts/locks/ContentsLock.h"
#include "facts/shop/ShopEntryTables.h"
#include "foundation/app/DataCenter.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/LobbyPanels.h"
#include "ui/UIUtil.h"
#include "ui/app/AppMove.h"
#include "ui/app/ShopEntry.h"
#include "ui/offers/MainBannerUI.h"

COMPONENT(MyClubMainMenuSceneUI)

void MyClubMainMenuSceneUI::Init() {
    constexpr int banners = 1042;
    mainBanner = MakeUI<MainBannerUI>(mainBannerPivot, UIResc(banners));
    mainBanner->onClick = Bind(this, &MyClubMainMenuSceneUI::OnClickShop);
    mainBanner->Apply();
}

void MyClubMainMenuSceneUI::ApplyPanels() {
    auto& club = *DataCenter::Inst::myClubMgr;
    actionPanelUnit->Set(club, MyClub::LadderType::Action);
    highlightPanelUnit->Set(club, MyClub::LadderType::Highlight);
    trainingPanel->Set(*club.roster);
    seasonPanelUnit->Set(club.briefSeasonInfo);
    teamManagePanelUnit->Set(club);
    recruitPanelUnit->Set(club);
    const auto& cups = ChampionshipManager::Inst();
    UIUtil::SetActive(text_CupGoesOn, cups.isJoinRoom());
    UIUtil::SetText(text_CupGoesOn, cups.isCustomJoin() ? Texts::customCupGoesOn : Texts::cupGoesOn);
}

// A closed place says why. Its lock stands on the whole of it, not on the tab that opens first.
void MyClubMainMenuSceneUI::OnClickContents(MyClubSubScene::Type type) {
    constexpr int wholePlace = 10000;
    const int contentsID = MyClubSubScene::SceneNoOf(type) / wholePlace * wholePlace;
    AppSound::PlayUISound(UIEffectSound::Ok);
    if (ContentsLock::IsLock(contentsID))
        AppMove::Enter(contentsID);
    else
        onClickContents(type);
}

void MyClubMainMenuSceneUI::OnClickSeason() {
    const bool hasBegun = DataCenter::Inst::myClubMgr->briefSeasonInfo.isCreate();
    OnClickContents(hasBegun ? MyClubSubScene::Type::SeasonLoad : MyClubSubScene::Type::SeasonStart);
}

void MyClubMainMenuSceneUI::OnClickEventMode() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    AppMove::Enter(ContentsID::cups);
}

void MyClubMainMenuSceneUI::OnClickShop(int bannerTID) {
    auto banner = ShopBannerTBL::GetData(bannerTID);
    AppSound::PlayUISound(UIEffectSound::Ok);
    Shop::Utility::Enter(banner ? banner->shopIntroType : +ShopIntro::None);
}
