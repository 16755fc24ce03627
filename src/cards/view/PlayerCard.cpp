/*
 * Fills the widgets of a player's card from its data and creates cards from their templates.
 * SetPlayer runs from the base upwards: the base stores the player and shows or hides the card,
 * the small face fills the common parts, and the large card adds its own. ShownName is virtual, so
 * the common code writes the name in the form that the card's size wants. Widgets are optional
 * where the code tests them, which lets templates leave parts out.
 */
#include "cards/view/PlayerCard.h"

#include "cards/tables/PlayerDefineKindTBL.h"
#include "cards/utility/PlayerPhoto.h"
#include "cards/utility/PlayerUtility.h"
#include "runtime/base/Format.h"
#include "runtime/draw/Texture.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/LayoutRect.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"

COMPONENT(PlayerCard_Base)
COMPONENT(PlayerCard_Mini)
COMPONENT(PlayerCard_Normal)
COMPONENT(PlayerCard_Large)

namespace {
constexpr int grades = 6;
constexpr float footerHeight = 77, titleHeight = 19;  // of the large card

void Show(const Ref<Image>& image, const std::string& sprite) {
    if (image) image->SetSprite(Assets::Load<Sprite>("PlayerCard/" + sprite));
}

// Without a space this is the length of the name, which callers take as a name of one word. For
// "Ab Cde" it is 2.
size_t EndOfGivenName(const std::string& name) { return std::min(name.find(' '), name.size()); }
}  // namespace

void PlayerCard_Base::SetPlayer(const Shared<PlayerBase>& card) {
    player_ = card;
    // Without a player the card is hidden, and it comes back with the next one.
    SetActive(bool(card));
}

void PlayerCard_Base::OnClickCard() {
    if (player_) onClickCard.onTap(player_);
}

// A card's kind is its grade: its ground, edges and stitches are made of the same material.
void PlayerCard_Mini::ShowGrade(int kind) {
    // Kinds outside the range borrow the nearest grade: 0 uses 1, and 9 uses 6. With size "small",
    // kind 3 loads "small-ground-3" and its companions.
    std::string grade = std::to_string(std::clamp(kind, 1, grades));
    Show(ground, size + "-ground-" + grade);
    Show(footer, size + "-footer-" + grade);
    Show(frame, size + "-frame-" + grade);
    Show(plate, size + "-plate-" + grade);
    Show(stitches, size + "-stitches-" + grade);
}

std::string PlayerCard_Mini::ShownName() const {
    const std::string& name = player_->name();
    size_t end = EndOfGivenName(name);
    // Only the first space splits, so "Ab Cd Ef" shows "Cd Ef". Needs player_ to be set.
    return end < name.size() ? name.substr(end + 1) : name;
}

void PlayerCard_Mini::SetPlayer(const Shared<PlayerBase>& card) {
    // Has to come first, because ShownName reads player_.
    PlayerCard_Base::SetPlayer(card);
    if (!card) return;
    ShowGrade(card->cardKindTID());
    Show(condition, "condition-" + std::to_string(+card->conditionState()));
    if (mark) mark->SetSprite(Assets::Load<Sprite>("TeamMark64/" + std::to_string(card->teamGroupTID())));
    if (photo) photo->SetTexture(Card::Utility::GetPlayerPhoto(*card));
    UIUtil::SetText(text_Overall, ToText(card->overall()));
    UIUtil::SetText(text_Position, Manage::Utility::GetPositionNameENG(card->mainPosition()));
    UIUtil::SetText(text_Name, ShownName());
}

void PlayerCard_Mini::SetRaycastTarget(bool active) {
    if (touchArea) touchArea->receivesTouches = active;
}

std::string PlayerCard_Large::ShownName() const {
    const std::string& name = player_->name();
    size_t end = EndOfGivenName(name);
    // The rest starts at the space itself, which gives "A. Cde" for "Ab Cde".
    return end < name.size() ? name.substr(0, 1) + "." + name.substr(end) : name;
}

void PlayerCard_Large::SetPlayer(const Shared<PlayerBase>& card) {
    PlayerCard_Mini::SetPlayer(card);
    // The return inside the small card's SetPlayer ends only that call, so the test is needed
    // again.
    if (!card) return;
    UIUtil::SetText(text_Season, Format("’{0}  {1}", card->ToYearString(), card->isLeftThrowHand() ? "Left" : "Right"));
    auto design = card->playerData();
    std::string title = design ? design->titleName : "";
    // Title and footer height are set on each new player, so that a reused card doesn't keep the
    // former one's. With a title the footer is 77 + 19 = 96 high.
    UIUtil::SetText(text_Title, title);
    // A title needs a line of its own on the footer.
    if (footer) footer->rect().SetHeight(title.empty() ? footerHeight : footerHeight + titleHeight);
}

Ref<PlayerCard_Normal> Card::Utility::CreatePlayerCard_Normal(const Shared<PlayerBase>& player,
                                                              const Ref<SceneObject>& parent) {
    auto card = UIBase::MakeUI<PlayerCard_Normal>(parent, UIResc("widgets", "PlayerCard_Normal"));
    // Without a player the card is still made and returned, but hidden.
    if (card) card->SetPlayer(player);
    return card;
}

Ref<PlayerCard_Large> Card::Utility::CreatePlayerCard_Detail(const Shared<PlayerBase>& player,
                                                             const Ref<SceneObject>& parent) {
    auto card = UIBase::MakeUI<PlayerCard_Large>(parent, UIResc("widgets", "PlayerCard_Large"));
    if (card) card->SetPlayer(player);
    return card;
}
