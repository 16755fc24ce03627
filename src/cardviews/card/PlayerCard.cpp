#include "cardviews/card/PlayerCard.h"

#include "cards/PlayerFactory.h"
#include "cards/club/MyClubInfo.h"
#include "cards/growth/EnhanceTables.h"
#include "cards/tables/PlayerCardResouceTBL.h"
#include "cards/tables/PlayerLiveTBL.h"
#include "cards/utility/PlayerUtility.h"
#include "cardviews/card/CardUtility.h"
#include "cardviews/card/ConditionLook.h"
#include "cardviews/select/CardSelect.h"
#include "foundation/resources/AppResc.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/LayoutRect.h"
#include "texts/CardDetail.h"
#include "ui/UIUtil.h"
#include "ui/pictures/PlayerPhoto.h"
#include "ui/style/UILabel.h"

COMPONENT(PlayerCard_Mini)
COMPONENT(PlayerCard_Normal)
COMPONENT(PlayerCard_Large)

namespace {
constexpr float footerHeight = 77, titleHeight = 19;  // of the large card

// Without a name the layer is hidden.
void ShowLayer(const Ref<Image>& image, const std::string& sprite) {
    UIUtil::SetActive(image, !sprite.empty());
    if (image && !sprite.empty()) image->SetSprite(Assets::Load<Sprite>("PlayerCard/" + sprite));
}

size_t EndOfGivenName(const std::string& name) { return std::min(name.find(' '), name.size()); }
}  // namespace

void PlayerCard_Mini::SetPlayer(const Shared<PlayerBase>& card) {
    PlayerCard_Base::SetPlayer(card);
    if (!card) return;
    UIUtil::SetActive(go_Face, true);
    UIUtil::SetActive(go_Empty, false);
    if (auto art = PlayerCardResouceTBL::GetData(card->cardKindTID()); art && art->cardKindTID != shownKind)
        ShowKind(*art);
    SetActiveEffect(true);
    ShowPerson();
    SetNewCardTag(card->isNewCard);
    SetUpgradeTag(false);
    UIUtil::SetActive(go_Untradeable, false);
    SetMyClubInfo();
    SetCondition(card->conditionState());
}

void PlayerCard_Mini::SetPlayer(const Shared<PlayerBase>& card, bool showTradeunable) {
    SetPlayer(card);
    UIUtil::SetActive(go_Untradeable, showTradeunable && card && card->CardTradeable());
}

void PlayerCard_Mini::SetPlayer(int cardTID, bool showTradeunable) {
    SetPlayer(PlayerFactory::BuildNewCard(cardTID), showTradeunable);
}

void PlayerCard_Mini::SetEmpty(std::string_view text) {
    player_ = nullptr;
    SetActive(true);
    UIUtil::SetActive(go_Face, false);
    UIUtil::SetActive(go_Empty, true);
    UIUtil::SetText(text_Empty, text);
}

// A card's kind is its grade: its ground, edges and stitches are made of the same material.
void PlayerCard_Mini::ShowKind(const PlayerCardResouceData& art) {
    constexpr int firstGradeColor = 33, grades = 6;
    auto sized = [this](const std::string& name) { return name.empty() ? name : size + "-" + name; };
    bool large = isLarge();
    shownKind = art.cardKindTID;
    const int grade = shownKind > grades ? 1 : shownKind;  // the coach of the practice wears clay
    ShowLayer(ground, large ? art.cardBG_Large : art.cardBG_Small);
    ShowLayer(footer, large ? art.cardnameBG_Large : art.cardnameBG_Small);
    ShowLayer(stitches, large ? art.cardKindIcon : art.cardKindIconSmall);
    ShowLayer(frame, sized(large ? art.cardEff_L_Front : art.cardEff_S_Front));
    ShowLayer(sheen, sized(large ? art.cardEff_L_Back : art.cardEff_S_Back));
    ShowLayer(plate, sized("plate-" + ToText(grade)));
    if (text_Overall) text_Overall->SetTextOption(large ? art.card_Large_ovrEffTID : art.card_Small_ovrEffTID);
    UIUtil::SetColor(text_Position, firstGradeColor + grade - 1);
}

void PlayerCard_Mini::ShowPerson() {
    const PlayerBase& card = *player_;
    if (mark) mark->SetSprite(Assets::Load<Sprite>("TeamMark64/" + ToText(card.teamGroupTID())));
    if (photo) photo->SetTexture(Card::Utility::GetPlayerPhoto(card));
    UIUtil::SetText(text_Overall, ToText(card.overall()));
    UIUtil::SetText(text_Position, Manage::Utility::GetPositionNameENG(card.mainPosition()));
    UIUtil::SetText(text_Name, ShownName());
    UIUtil::SetActive(go_Live, PlayerLiveTBL::IsLive(card.cardKindTID(), card.year()));
    if (go_SpecialMotion) go_SpecialMotion->SetActive(card.isSpecialMotion());
}

void PlayerCard_Mini::SetMyClubInfo() {
    const Shared<MyClubInfo>& club = player_->myClubInfo;
    SetLockFlag(club && player_->isLock);
    SetTrainingTag(club && club->isAbleTraining());
    SetTraining(club ? club->training.count : 0, club && club->training.isTrainingMax());
    SetSkill(club ? club->attribute.useCount() : 0);
    SetEnhance(club ? club->enhance.count : 0);
    UIUtil::SetActive(go_Tendency, club && player_->playerData() && player_->playerData()->IsHaveTendency());
}

std::string PlayerCard_Mini::ShownName() const {
    const std::string& name = player_->name();
    size_t end = EndOfGivenName(name);
    return end < name.size() ? name.substr(end + 1) : name;
}

void PlayerCard_Mini::SetSelected(bool value) {
    UIUtil::SetActive(go_Selected, value);
    if (auto rises = object().Get<CardSelect>()) rises->SetSelected(value);
}
void PlayerCard_Mini::SetCompared(bool value) { UIUtil::SetActive(go_Compared, value); }

void PlayerCard_Mini::SetDimmed(bool value) {
    isDimmed = value;
    ShowShade();
}

void PlayerCard_Mini::SetBand(std::string_view text) {
    UIUtil::SetActive(go_Band, !text.empty());
    UIUtil::SetText(text_Band, text);
    ShowShade();
}

void PlayerCard_Mini::ShowShade() { UIUtil::SetActive(go_Shade, isDimmed || (go_Band && go_Band->Active())); }

void PlayerCard_Mini::SetRaycastTarget(bool active) {
    if (touchArea) touchArea->receivesTouches = active;
    SetPlayTween(active);
}

void PlayerCard_Mini::SetNewCardTag(bool value) { UIUtil::SetActive(go_NewCard, value); }
void PlayerCard_Mini::SetTrainingTag(bool value) { UIUtil::SetActive(go_AbleTraining, value); }
void PlayerCard_Mini::SetUpgradeTag(bool value) { UIUtil::SetActive(go_AbleUpgrade, value); }
void PlayerCard_Mini::SetLockFlag(bool value) { UIUtil::SetActive(go_Lock, value); }
void PlayerCard_Mini::SetActiveCondition(bool value) { UIUtil::SetActive(condition, value); }
void PlayerCard_Mini::SetActiveEffect(bool value) { UIUtil::SetActive(go_Effects, value); }

void PlayerCard_Mini::SetTraining(int trainingValue, bool isMax) {
    UIUtil::SetActive(go_TrainingGroup, trainingValue > 0);
    if (trainingValue <= 0) return;
    UIUtil::SetText(text_Training, isMax ? AppString::GetString(Texts::fullyTrainedShort) : ToText(trainingValue));
}

void PlayerCard_Mini::SetSkill(int count) {
    constexpr int mostSkills = 3;
    ShowLayer(image_Skill, count > 0 && count <= mostSkills ? "C_L_ICON_SKILL_00" + ToText(count) : "");
    if (image_Skill && count > 0) image_Skill->SetNativeSize();
}

void PlayerCard_Mini::SetEnhance(int value) {
    static const MyClubEnhanceCardResourceData plain;
    auto row = value > 0 ? MyClubEnhanceCardResourceTBL::GetData(shownKind, value) : nullptr;
    auto& art = row ? *row : plain;
    bool isBase = Card::Utility::GetEnhanceCardKind(shownKind) == Card::Utility::EnhanceCardKind::Base;
    auto& largeLine = isBase ? art.nameLargeBaseCardLine : art.nameLargeSECardLine;
    auto& largeEffect = isBase ? art.nameLargeBaseCardEffect : art.nameLargeSECardEffect;
    ShowLayer(sprite_EnhanceBG, art.nameBG);
    ShowLayer(sprite_EnhanceLine, isLarge() ? largeLine : art.nameSmallCardLine);
    ShowLayer(sprite_EnhanceEffect, isLarge() ? largeEffect : art.nameSmallCardEffect);
    if (row) UIUtil::SetText(text_Enhance, Texts::enhancedTo, value);
}

void PlayerCard_Mini::SetCondition(ConditionState state) {
    SetActiveCondition(player_ && player_->cardUID > 0);
    Card::Utility::SetConditionIcon(condition, state);
}

std::string PlayerCard_Large::ShownName() const {
    const std::string& name = player_->name();
    size_t end = EndOfGivenName(name);
    return end < name.size() ? name.substr(0, 1) + "." + name.substr(end) : name;
}

void PlayerCard_Large::SetPlayer(const Shared<PlayerBase>& card) {
    PlayerCard_Mini::SetPlayer(card);
    if (!card) return;
    SetNewCardTag(false);
    UIUtil::SetText(text_Season, Format("’{0}  {1}", card->ToYearString(), Card::Utility::GetHandName(*card)));
    auto art = PlayerCardResouceTBL::GetData(card->cardKindTID());
    std::string title = art && art->isCardString ? card->playerData()->titleName : "";
    UIUtil::SetText(text_Title, title);
    // A title needs a line of its own on the footer.
    if (footer) footer->rect().SetHeight(title.empty() ? footerHeight : footerHeight + titleHeight);
}

void PlayerCard_Large::SetClickCard(CardEvent::Listener action) {
    if (action) onClickCard.Set(std::move(action));
}

Ref<PlayerCard_Normal> Card::Utility::CreatePlayerCard_Normal(const Shared<PlayerBase>& player,
                                                              const Ref<SceneObject>& parent) {
    auto card = UIBase::MakeUIWithPrefab<PlayerCard_Normal>(parent, AppResc::playerCard_Small());
    if (card) card->SetPlayer(player);
    return card;
}

Ref<PlayerCard_Large> Card::Utility::CreatePlayerCard_Detail(const Shared<PlayerBase>& player,
                                                             const Ref<SceneObject>& parent) {
    auto card = UIBase::MakeUIWithPrefab<PlayerCard_Large>(parent, AppResc::playerCard_Large());
    if (card) card->SetPlayer(player);
    return card;
}
