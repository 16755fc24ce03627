#include "lobby/shop/packs/ResultFX.h"

#include "cardviews/lineup/LineupOfferUI.h"
#include "facts/club/EnhanceUtility.h"
#include "facts/club/MyClubManager.h"
#include "foundation/app/DataCenter.h"
#include "lobby/shop/packs/CardOpenFX_N.h"
#include "lobby/shop/packs/Director.h"
#include "lobby/shop/packs/ResultFX_Page.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/Packs.h"
#include "ui/UIUtil.h"

COMPONENT(Shop::ResultFX)

namespace Shop {
void ResultFX::Initialize(CardOpenFX_N& show) {
    BaseFX::Initialize(show);
    ui_NormalPage->onDealt = ui_GoodPage->onDealt = Bind(this, &ResultFX::OnSkipable);
}

void ResultFX::Enter() {
    curIndex = 0;
    isGood = std::ranges::any_of(newCards(), [](auto& card) { return Director::IsDirectingCard(*card); });
    ui_NormalPage->SetActive(!isGood);
    ui_GoodPage->SetActive(isGood);
    BaseFX::Enter();
    FillPage();
}

void ResultFX::FillPage() {
    isSkippable = isEnd = false;
    go_Hint->SetActive(false);
    ui_LineupOffer->SetActive(false);
    UIUtil::SetText(label_Copy, "");
    AppSound::PlayUISound(isGood ? UIEffectSound::CardSE : UIEffectSound::CardNormal);
    page()->ApplyResultCard(newCards(), curIndex);
}

void ResultFX::OnSkipable() {
    isSkippable = true;
    isEnd = curIndex >= newCards().size();
    go_Hint->SetActive(true);
    if (!isEnd) return;
    TellOfCopy();
    ui_LineupOffer->SetActive(true);
    ui_LineupOffer->Apply(newCards());
}

void ResultFX::TellOfCopy() {
    const auto enhanceable = MyClub::Utility::GetEnhanceCard(DataCenter::Inst::myClubMgr->roster->GetPlayers());
    auto card = std::ranges::find_first_of(newCards(), enhanceable, {}, &PlayerBase::cardTID, &PlayerBase::cardTID);
    if (card != newCards().end()) UIUtil::SetText(label_Copy, Texts::copyCanEnhance, (*card)->name());
}

void ResultFX::OnClickNext() {
    if (!isSkippable) return;
    isEnd ? ui->ClosePopup() : FillPage();
}
}  // namespace Shop
