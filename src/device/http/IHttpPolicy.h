#pragma once
#include "device/http/IHttpClient.h"

namespace Tambrel {

// An operation that wraps another one. They nest; each is used for one send at a time.
template <class T>
class IHttpPolicy : public IHttpOperation<T> {};

}  // namespace Tambrel
