#pragma once
#include "cards/MoneyType.h"
#include "runtime/base/Enum.h"
#include "runtime/object/Ref.h"

class Image;

// The pictures of money, of kinds of cards and of team decks.
namespace Manage::Utility {
void SetMoneyIcon(const Ref<Image>& image, MoneyType type);
void SetMoneyIcon(const Ref<Image>& image, int type);
void SetTagImage(const Ref<Image>& image, int cardKindTID);  // hides it for a kind without a tag
}  // namespace Manage::Utility

namespace TeamDeck {
ENUM(SlotResourceType, Outer, Inner, Background, Bottom)
}

namespace TeamDeckUtility {
void SetGradeImage(const Ref<Image>& image, int gradeTID);  // hides it for a grade there is none of
void SetSlotImage(const Ref<Image>& image, TeamDeck::SlotResourceType type, int slotNum);
void SetDefaultSlotImage(const Ref<Image>& image, TeamDeck::SlotResourceType type);  // of an empty slot
}  // namespace TeamDeckUtility
