/*
 * Asks for the platform's logo when the scene starts, and loads nextScene when goNextScene is
 * called.
 */
#include "platform/bridge/BridgeLogoScene.h"

#include "platform/sdk/TPSDK.h"
#include "runtime/object/Reflect.h"
#include "runtime/object/Stage.h"

COMPONENT(BridgeLogoScene)

void BridgeLogoScene::OnStarted() { TPSDK::ShowLogoPopup(false); }
void BridgeLogoScene::goNextScene() { Stage::Load(nextScene); }
