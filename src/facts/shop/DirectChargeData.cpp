/*
 * Loads an offer's sprite by its imageName from the ShopDirect folder.
 */
#include "facts/shop/DirectChargeData.h"

#include "runtime/asset/Assets.h"
#include "runtime/ui/Image.h"

Shared<Sprite> DirectChargeData::picture() const { return Assets::Load<Sprite>("ShopDirect/" + imageName); }
