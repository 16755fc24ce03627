#include "match/flow/GameModule.h"
#include "match/flow/modules/SingleHighlightModule.h"

namespace Match {
namespace {
// The highlights of a match between two people. The rest of it is nobody's business but the computer's, so this needs
// no match server.
class NetHighlightModule : public SingleHighlightModule {
public:
    PlayModuleType GetModuleType() const override { return PlayModuleType::NetHighlight; }
};
}  // namespace

PLAY_MODULE(NetHighlight)
}  // namespace Match
