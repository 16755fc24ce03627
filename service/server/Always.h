#pragma once
#include "service/server/Handler.h"

namespace Service {
// Agrees to everything, for requests whose answer has nothing to tell.
template <class Request, class Answer>
Handler Always() {
    return Handler([](Session&, const Request&, Answer&) { return Net::ReturnCode::S_SUCCESS; });
}
}  // namespace Service
