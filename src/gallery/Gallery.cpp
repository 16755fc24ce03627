/*
 * Starts the app's shared parts in a fixed order once the component is created, with the main UI
 * settings last.
 */
#include "gallery/Gallery.h"

#include "facts/locks/ContentsLock.h"
#include "foundation/app/AppData.h"
#include "foundation/app/DataCenter.h"
#include "runtime/object/Reflect.h"
#include "ui/MainUI.h"
#include "ui/app/AppMaster.h"

COMPONENT(Gallery)

void Gallery::OnCreated() {
    AppMaster::Initialize();
    AppData::Initialize();
    DataCenter::Inst::contentsLockMgr->Initialize();
    MainUI::SettingUI();
}
