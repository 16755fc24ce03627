#include "replay/ReplayExporter.h"

#include "runtime/base/Clock.h"

void ReplayExporter::Insert(ReplayCommandType type, int value) {
    if (type == ReplayCommandType::Insert_Pitching) {
        steps.clear();
        clipType = ClipType::None;
    }
    steps.push_back({type, value, recordTime});
}

void ReplayExporter::TimerUpdate() { recordTime += Clock::step; }
