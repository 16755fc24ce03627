/*
 * Holds the build ID and the numbered enums that the game and the platform use between them. The
 * using lines at the end let the three enums be written without the namespace, while buildID still
 * needs it.
 */
#pragma once
#include "runtime/base/Enum.h"

// The platform's vocabulary.
namespace TPConstants {
inline constexpr const char* buildID = "rlx3";  // what the platform calls this game

// Zero is beta and alpha lies below it, so test for a mode by name and not by zero.
ENUM(EServiceMode, EServiceModeAlpha = -1, EServiceModeBeta = 0, EServiceModeReal = 1)

// Ways to sign in.
ENUM(EPlatformType, EPlatformTypeNone = -1, EPlatformTypeAuto = 10000, EPlatformTypeGuest = 1000,
     EPlatformTypeGooglePlay = 1001, EPlatformTypeGameCenter = 1002, EPlatformTypeFacebook = 0,
     EPlatformTypeGooglePlus = 1, EPlatformTypeApple = 2)

ENUM(EResponseCode, EResponseCodeOK = 0, EResponseCodeFail = -1, EResponseCodeError = -2,
     EResponseCodeLoginCanceled = -3, EResponseCodeLoginFailedApple = -4, EResponseCodeBlockUser = 100,
     EResponseCodeResponseAlreadyLinked = 201, EResponseCodeNetworkError = -1000, EResponseCodeRequestError = -1001,
     EResponseCodeResponseError = -1002)
}  // namespace TPConstants

using TPConstants::EPlatformType;
using TPConstants::EResponseCode;
using TPConstants::EServiceMode;
