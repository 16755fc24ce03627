#pragma once
#include "runtime/object/Ref.h"

struct AdvertisingBase;
class Button;
class Text;

// What a button for a video says: how many are left today, and when the next one is there.
struct AdButton {
    int viewsLeft, nextIn, usedUpFor;  // texts

    void Show(const AdvertisingBase& offer, const Ref<Button>& button, const Ref<Text>& label) const;
};
