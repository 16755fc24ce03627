#pragma once
#include "match/flow/loading/RescLoader.h"
#include "runtime/object/Component.h"

namespace Match {
// Runs a step a frame, so that the loading page goes on moving. One that isn't through is asked again.
class RescAsyncLoader : public RescLoader {
public:
    explicit RescAsyncLoader(Ref<Component> gcLoad) : gcLoad(gcLoad) {}

    void Loading() override;
    void Break() override;

private:
    Routine Run();

    Ref<Component> gcLoad;  // whose life the routine shares
    RoutineHandle routine;
};
}  // namespace Match
