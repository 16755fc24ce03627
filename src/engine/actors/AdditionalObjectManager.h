#pragma once
#include <vector>

#include "runtime/object/SceneObject.h"

namespace Tavo::Mechanism {
// Owns the caps and helmets that came off in this play.
class AdditionalObjectManager {
public:
    ~AdditionalObjectManager() { Flush(); }

    void AddToList(Ref<SceneObject> object) { additionalObjectList.push_back(object); }
    bool Flushed() const { return additionalObjectList.empty(); }
    void Flush() {
        for (auto& object : additionalObjectList) DestroyObject(object);
        additionalObjectList.clear();
    }

private:
    std::vector<Ref<SceneObject>> additionalObjectList;
};
}  // namespace Tavo::Mechanism
