#pragma once
#include "runtime/base/Enum.h"
#include "runtime/object/Ref.h"

class Image;

namespace TeamDeck {
ENUM(SlotResourceType, Outer, Inner, Background, Bottom)
}

// The pictures of team decks and of the slots they lie in.
namespace TeamDeckUtility {
void SetGradeImage(const Ref<Image>& image, int gradeTID);  // hides it for a grade there is none of
void SetSlotImage(const Ref<Image>& image, TeamDeck::SlotResourceType type, int slotNum);
void SetDefaultSlotImage(const Ref<Image>& image, TeamDeck::SlotResourceType type);  // of an empty slot
}  // namespace TeamDeckUtility
