#pragma draws nothing
