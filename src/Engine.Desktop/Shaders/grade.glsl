// Final color grading of the world: slightly more contrast and saturation.
vec3 graded(vec3 c)
{
    c = mix(c, c * c * (3.0 - 2.0 * c), 0.28);
    return mix(vec3(dot(c, vec3(0.3, 0.59, 0.11))), c, 1.10);
}

// The scene's resolution isn't a whole multiple of the window's: four samples smooth its edges.
vec4 smoothly(sampler2D scene, vec2 center)
{
    vec2 quarter = 0.25 * vec2(dFdx(center.x), dFdy(center.y));
    return 0.25 * (texture(scene, center + quarter) + texture(scene, center - quarter)
        + texture(scene, center + quarter * vec2(1.0, -1.0)) + texture(scene, center + quarter * vec2(-1.0, 1.0)));
}
