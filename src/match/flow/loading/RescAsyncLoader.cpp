#include "match/flow/loading/RescAsyncLoader.h"

#include "ui/app/AppCrash.h"

namespace Match {
void RescAsyncLoader::Loading() { routine = gcLoad->StartRoutine(Run()); }

void RescAsyncLoader::Break() {
    routine.Stop();
    RescLoader::Break();
}

Routine RescAsyncLoader::Run() {
    isDone = false;
    loadCount = 0;
    co_await NextFrame();
    try {
        while (loadCount < rescList.size()) {
            if (Load(rescList[loadCount].load)()) ++loadCount;
            co_await NextFrame();
        }
    } catch (const std::exception& error) {
        AppCrash::CrashProcess(error);
        co_return;
    }
    co_await NextFrame();
    isDone = true;
}
}  // namespace Match
