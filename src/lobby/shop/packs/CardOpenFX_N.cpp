#include "lobby/shop/packs/CardOpenFX_N.h"

#include "cards/PlayerBase.h"
#include "foundation/app/AppData.h"
#include "foundation/base/SceneChangeSubject.h"
#include "foundation/resources/Resource.h"
#include "lobby/shop/packs/Director.h"
#include "lobby/shop/packs/ResultFX.h"
#include "lobby/shop/packs/SealedPackUI.h"
#include "lobby/shop/packs/VideoFX.h"
#include "lobby/shop/packs/ViewFX.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "texts/Answers.h"
#include "ui/MainUI.h"
#include "ui/alarm/AlarmBoxUI.h"
#include "ui/app/AppMaster.h"
#include "ui/boxes/MessageBoxUI.h"

COMPONENT(CardOpenFX_N)

using Shop::CardOpenStep;

static const bool endsWithTheGame = AppData::Add("CardOpenFX_N", {nullptr, CardOpenFX_N::Destroy});

void CardOpenFX_N::Open(Shop::Cards newCards, int packTID) {
    if (!ui) ui = MakeUI<CardOpenFX_N>(&Stage::Kept(), UIResc(1047));
    if (ui) ui->Apply(std::move(newCards), packTID);
    AppSound::PlayUISound(UIEffectSound::CardDraft);
}

void CardOpenFX_N::Init() {
    for (auto& [name, value] : InfoOf<CardOpenStep>().members) PanelOf(CardOpenStep(value))->Initialize(*this);
    AppMaster::takesBackKeyFirst = Back;
    sceneObserver = SceneChangeSubject::Inst().AddObserver([] { Destroy(); });
}

void CardOpenFX_N::Apply(Shop::Cards cards, int pack) {
    LeaveStep();
    newCards = std::move(cards);
    packTID = pack;
    for (auto& sealed : object().GetAllBelow<SealedPackUI>()) sealed->Apply(packTID);
    fx_Video->SetPack(packTID);
    AlarmBoxUI::ResetPosition();
    MainUI::SetActive(false);
    SetActive(true);
    ChangeStep(CardOpenStep::Start);
}

Ref<Shop::BaseFX> CardOpenFX_N::PanelOf(CardOpenStep which) const {
    const Ref<Shop::BaseFX> panels[] = {fx_Start, fx_Video, fx_Directing, fx_View, fx_Result};
    return panels[+which];
}

void CardOpenFX_N::ChangeStep(CardOpenStep next) {
    LeaveStep();
    step_ = next;
    PanelOf(next)->Enter();
}

void CardOpenFX_N::LeaveStep() {
    if (step_) PanelOf(*std::exchange(step_, std::nullopt))->Exit();
}

void CardOpenFX_N::ClosePopup() {
    LeaveStep();
    director->RemovePlayers();
    MainUI::SetActive(true);
    AlarmBoxUI::ResetPosition();
    SetActive(false);
    if (auto rest = std::exchange(remainType, Shop::RemainType::None); rest != Shop::RemainType::None)
        MessageBoxUI::Open(MsgType::Ok,
                           rest == Shop::RemainType::Shop ? Texts::clubFullRestInInventory : Texts::clubFullRestStays);
}

bool CardOpenFX_N::Back() {
    if (!ui || !ui->isActive()) return false;
    ui->OnBack();
    return true;
}

void CardOpenFX_N::OnBack() {
    if ((step_ == CardOpenStep::View && fx_View->isEnd) || (step_ == CardOpenStep::Result && fx_Result->isEnd))
        ClosePopup();
}

void CardOpenFX_N::Destroy() {
    if (!ui) return;
    if (ui->isActive()) MainUI::SetActive(true);
    ui->LeaveStep();
    DestroyObject(ui);
    Resource::CacheManager::Clear();
}

void CardOpenFX_N::OnRemoved() { SceneChangeSubject::Inst().RemoveObserver(sceneObserver); }

void CardOpenFX_N::OnSoundTouch() { AppSound::PlayUISound(UIEffectSound::SceneTouch); }
