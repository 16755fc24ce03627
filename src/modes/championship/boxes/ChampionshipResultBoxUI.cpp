/*
 * Shows the outcome of one finished match in a popup page. Open creates the page, stores the
 * caller's action in it and fills it from the news. The OK button closes the page and then runs
 * that action, while the back key only closes it.
 */
#include "modes/championship/boxes/ChampionshipResultBoxUI.h"

#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "texts/ChampionshipScene.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"
#include "ui/pictures/EmblemUtility.h"
#include "ui/style/UILabel.h"
#include "ui/widgets/UnitItemUI.h"

COMPONENT(ChampionshipResultBoxUI)
POPUP(ChampionshipResultBoxUI, 142, Popup::Page, 920, UIResc(2028))

void ChampionshipResultBoxUI::Open(const Championship::MatchNews& news, Action<> onOK) {
    auto box = MainUI::Open<ChampionshipResultBoxUI>(UI::ChampionshipResultBoxUI);
    // Without a page the action is dropped with the parameter and doesn't run.
    if (!box) return;
    box->onOK = std::move(onOK);
    box->Apply(news);
}

void ChampionshipResultBoxUI::Apply(const Championship::MatchNews& news) {
    const bool hasWon = news.ownScore > news.rivalScore;
    UIUtil::SetText(label_ChampionshipName, news.roomName);
    UIUtil::SetText(label_Title, news.roundName);
    UIUtil::SetText(label_MatchResult, hasWon ? Texts::cupMatchWon : Texts::cupMatchLost);
    label_MatchResult->SetColorOption(hasWon ? ColorUnit::State::Normal : ColorUnit::State::Custom0);
    UIUtil::SetText(label_ScoreResult, Texts::scoreInCup, news.ownScore, news.rivalScore);
    UIUtil::SetText(label_GoNextRound, news.wayOn);
    UIUtil::SetActive(go_Reward, news.reward.isValid());
    if (news.reward.isValid()) itemUnit_Reward->Apply(news.reward, UnitItemUI::NameType::MONEY);
    // Result and reward are filled in by now, so news without a rival still show them; the emblem
    // and the user name keep what they held.
    if (!news.rival) return;
    UIUtil::SetImage(sprite_Emblem, Manage::Emblem::Utility::GetUserEmblem(news.rival->emblemTID));
    UIUtil::SetText(label_UserName, Texts::levelAndUser, news.rival->accountLV(), news.rival->accountName);
}

void ChampionshipResultBoxUI::OnOK() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    // The page is closed first, so the action already finds it out of the way.
    OnClose();
    onOK.Take()();
}
