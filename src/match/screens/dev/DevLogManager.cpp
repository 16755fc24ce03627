#include "match/screens/dev/DevLogManager.h"

#include "runtime/object/Reflect.h"
#include "runtime/object/Stage.h"

COMPONENT(DevLogManager)

void DevLogManager::Active(const Ref<SceneObject>& parent) {
    constexpr const char* toolName = "[DevLogTool]";
    if (Stage::Find(toolName)) return;
    logTool = Stage::Create(toolName).Add<DevLogManager>();
    logTool->Initialize();
    if (parent) logTool->object().SetParent(parent.get());
}

void DevLogManager::Initialize() { Stage::Keep(object()); }
