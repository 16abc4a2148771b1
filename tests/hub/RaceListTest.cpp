#include "support/GameTest.h"
