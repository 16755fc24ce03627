/*
 * Puts sprites from the Common, PlayerCard and TeamDeck atlases on images, choosing them by money
 * type, card kind, deck grade or slot. Where a tag, grade or slot has no table row, the image is
 * hidden, and a later call with a known ID shows it again.
 */
#include "ui/pictures/CardImages.h"

#include "cards/tables/PlayerCardResouceTBL.h"
#include "cards/teamdeck/TeamDeckGradeTBL.h"
#include "cards/teamdeck/TeamDeckSlotTBL.h"
#include "runtime/asset/Atlas.h"
#include "runtime/ui/Image.h"
#include "ui/UIUtil.h"
#include "ui/pictures/IconUtility.h"

namespace Manage {
void Utility::SetMoneyIcon(const Ref<Image>& image, MoneyType type) {
    UIUtil::SetImage(image, UIUtil::GetAtlas("Common"), GetMoneyIconName(type));
}

// A number outside the range of ConvertMoneyType becomes NoCost, for which the icon name is empty.
void Utility::SetMoneyIcon(const Ref<Image>& image, int type) { SetMoneyIcon(image, ConvertMoneyType(type)); }

void Utility::SetTagImage(const Ref<Image>& image, int cardKindTID) {
    auto kind = PlayerCardResouceTBL::GetData(cardKindTID);
    UIUtil::SetActive(image, bool(kind));
    if (kind) UIUtil::SetImage(image, UIUtil::GetAtlas("PlayerCard"), kind->cardKindTag);
}
}  // namespace Manage

namespace {
void ShowDeckSprite(const Ref<Image>& image, const std::string& name) {
    // An earlier call may have hidden this image for an unknown ID.
    UIUtil::SetActive(image, true);
    UIUtil::SetImage(image, UIUtil::GetAtlas("TeamDeck"), name);
}
}  // namespace

void TeamDeckUtility::SetGradeImage(const Ref<Image>& image, int gradeTID) {
    auto grade = TeamDeckGradeTBL::GetData(gradeTID);
    if (grade)
        ShowDeckSprite(image, grade->iconName);
    else
        UIUtil::SetActive(image, false);
}

void TeamDeckUtility::SetSlotImage(const Ref<Image>& image, TeamDeck::SlotResourceType type, int slotNum) {
    auto slot = TeamDeckSlotTBL::GetData(slotNum);
    if (!slot) return UIUtil::SetActive(image, false);
    // The order must follow SlotResourceType, whose value is the index: Background is 2 and picks
    // resourceBg.
    const std::string* names[] = {&slot->resourceOuter, &slot->resourceInner, &slot->resourceBg, &slot->resourceBottom};
    ShowDeckSprite(image, *names[+type]);
}

void TeamDeckUtility::SetDefaultSlotImage(const Ref<Image>& image, TeamDeck::SlotResourceType type) {
    // Indexed by SlotResourceType as well, so a new type needs an entry here and in SetSlotImage.
    constexpr const char* names[] = {"MC_IMG_049", "MC_IMG_053", "null", "MC_IMG_057"};
    ShowDeckSprite(image, names[+type]);
}
