// Replaces shadow.glsl for surfaces on which no shadow can show.
float sunlight(vec3 position, vec3 normal)
{
    return 1.0;
}
