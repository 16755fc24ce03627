#include "lobby/spotlight/SpotlightUI.h"

#include "cards/PlayerBase.h"
#include "cards/utility/PlayerUtility.h"
#include "cards/utility/TeamUtility.h"
#include "facts/club/MyClubManager.h"
#include "foundation/app/DataCenter.h"
#include "lobby/shop/packs/Director.h"
#include "platform/ads/RewardVideo.h"
#include "presentation/sound/AppSound.h"
#include "runtime/base/Clock.h"
#include "runtime/base/Random.h"
#include "runtime/draw/RenderTexture.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/ClipAnimation.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Screen.h"
#include "runtime/ui/Text.h"
#include "texts/Packs.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"

COMPONENT(SpotlightUI)

// The whole man, his name and his face. The close-ups that keep a pack's star secret have nothing to hide here.
static constexpr Shop::DirectionType shots[] = {Shop::DirectionType::Directing_4, Shop::DirectionType::Directing_2,
                                                Shop::DirectionType::Directing_5};

static const bool paysRewards = [] {
    RewardVideo::ownFilm = SpotlightUI::Play;
    return true;
}();

static size_t& Turn() {
    static size_t turn = size_t(Random::Stream("Spotlight").Int(0, 1000));
    return turn;
}

Shared<PlayerBase> SpotlightUI::NextStar() {
    auto& club = DataCenter::Inst::myClubMgr;
    const PlayerList lineup = club && club->roster ? club->roster->GetMainRosterPlayers() : PlayerList();
    return lineup.empty() ? nullptr : lineup[Turn() % lineup.size()];
}

bool SpotlightUI::Play(Action<bool> onClosed) {
    const auto star = NextStar();
    if (!star) return false;
    MainUI::RemoveUI(UI::PlatformWindowUI);
    auto ui = MainUI::ActiveUI<SpotlightUI>(UI::PlatformWindowUI, UIResc("MainMenu", "SpotlightUI"), 1001);
    if (!ui) return false;
    ui->onClosed = std::move(onClosed);
    ui->Present(star);
    return true;
}

void SpotlightUI::Present(const Shared<PlayerBase>& star) {
    using namespace Manage::Utility;
    UIUtil::SetText(label_Name, star->name());
    UIUtil::SetText(label_Team, Texts::teamAndPosition, star->year(), GetTeamName(star->teamTID(), false, false),
                    GetPositionName(star->mainPosition()));
    director = Stage::Clone(*stageTemplate, nullptr).Get<Shop::Director>();
    director->picture = MakeShared<RenderTexture>("Spotlight", IntPair(Screen::size()));
    director->clubTID = DataCenter::Inst::myClubMgr->teamTID;
    director->Prepare({star});
    AppSound::PlayBGMSound(BGMSoundType::HighlightReplay);
    StartRoutine(Film(star->cardTID()));
}

Routine SpotlightUI::Film(int cardTID) {
    co_await Until([this] { return director->isPrepared(); });
    UIUtil::SetRawImage(image, director->picture);
    director->SetDirectingCard(cardTID);
    for (shot = 0; shot < int(std::size(shots)); ++shot) {
        director->Directing(shots[shot]);
        if (!director->currentData) continue;
        shownFor = 0;
        anim_Cut->Rewind();
        anim_Cut->Play();
        co_await Seconds(director->currentData->animationTime);
    }
    Close(true);
}

void SpotlightUI::OnFrame() {
    if (!director->currentData) return;
    shownFor += Clock::Delta();
    const float part = std::min(shownFor / director->currentData->animationTime, 1.f);
    UIUtil::SetSlider(slider_Seen, float(shot) + part, 0, float(std::size(shots)));
}

void SpotlightUI::Close(bool isWatched) {
    auto answer = onClosed.Take();
    if (isWatched) ++Turn();
    MainUI::RemoveUI(UI::PlatformWindowUI);
    answer(isWatched);
}

void SpotlightUI::Clear() {
    DestroyObject(director);
    AppSound::StopBGMSound(BGMSoundType::HighlightReplay);
    onClosed.Take()(false);
}
