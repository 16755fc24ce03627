#pragma once

namespace Welcome {
bool isStamping();  // a stamp card for having come is open, or on its way
}
