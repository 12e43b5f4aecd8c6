/*
 * Passes the method's name to NOT_BUILT; its arguments are not read.
 */
#include "ui/CenterMessage.h"

#include "platform/NotBuilt.h"

void CenterMessage::Open(const std::string&, float, bool, MessagePositionType) {
    NOT_BUILT("CenterMessage::Open");
}
