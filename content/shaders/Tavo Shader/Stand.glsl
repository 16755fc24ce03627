// Seats and spectators: the floodlights are aimed at the field, so less light is left here.
uniform float _VarCont2 = 1;  // how much

void Paint(inout Surface surface) { surface.color.rgb *= _VarCont2; }
