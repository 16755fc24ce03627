#include "match/flow/loading/RescLoader.h"

#include "match/flow/Instance.h"

namespace Match {
void RescLoader::ADD(RescType type, Load load) {
    if (Instance::rescLoader) Instance::rescLoader->AddResc(type, std::move(load));
}

void RescLoader::Loading() {
    isDone = false;
    for (loadCount = 0; loadCount < rescList.size(); ++loadCount) Load(rescList[loadCount].load)();
    isDone = true;
}
}  // namespace Match
