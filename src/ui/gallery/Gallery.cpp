#include "ui/gallery/Gallery.h"

#include "foundation/app/AppData.h"
#include "foundation/app/AppMaster.h"
#include "foundation/app/DataCenter.h"
#include "lobby/contentslock/ContentsLock.h"
#include "runtime/object/Reflect.h"
#include "ui/MainUI.h"

COMPONENT(Gallery)

void Gallery::OnCreated() {
    AppMaster::Initialize();
    AppData::Initialize();
    DataCenter::Inst::contentsLockMgr->Initialize();
    MainUI::SettingUI();
}
