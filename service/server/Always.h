#pragma once
#include "service/server/Handler.h"

namespace Service {
// Tells everybody the same: nothing, or a refusal. For what has no state of its own yet.
template <class Request, class Answer>
Handler Always(Net::ReturnCode code = Net::ReturnCode::S_SUCCESS) {
    return Handler([code](Session&, const Request&, Answer&) { return code; });
}
}  // namespace Service
