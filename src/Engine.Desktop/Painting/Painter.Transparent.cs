using System.Numerics;

namespace Engine.Desktop;

/// <summary>Effects, sprites, lines and trails: all transparent renderers.</summary>
internal sealed unsafe partial class Painter
{
    private Picture? effectShapes;
    /// <summary>Where the air shimmers: x and y in the frame, radius and strength. The last pass applies it.</summary>
    private readonly Vector4[] waves = new Vector4[4];
    /// <summary>Whether the last pass reduces the frame to two tones.</summary>
    private bool usesTwoTones;

    private void DrawTransparent(in View view, Atmosphere atmosphere)
    {
        effectBatch.Begin(view.Eye, view.Forward, view.Up);
        usesTwoTones = false;
        AddMotes(view, atmosphere);
        for (var i = 0; i < transparentRenderers.Count; i++) AddTransparent(transparentRenderers[i].Renderer, view, atmosphere.SunTint);
        triangles.Draw(view.ToClip);
        DrawEffects(view, atmosphere.SunTint);
        CollectWaves(view);
    }

    /// <summary>Adds one renderer. Anything that the other batch has collected is drawn first, to keep the order.</summary>
    private void AddTransparent(Renderer renderer, in View view, Vector3 airLight, float alpha = 1)
    {
        if (renderer is Effect effect)
        {
            if (effect.GetPlayingEffect(view.ToLightSpace, view.IsScreen) is not { } playing) return;
            playing.Tint.W *= alpha;
            triangles.Draw(view.ToClip);
            effectBatch.Quads.Add(playing);
            usesTwoTones |= playing.Age < playing.Recipe.InkFrames;
            return;
        }
        DrawEffects(view, airLight);
        switch (renderer)
        {
            case SpriteRenderer { sprite: not null } sprite: AddSprite(sprite, view, alpha); break;
            case LineRenderer line: AddLine(line, view, alpha); break;
        }
    }

    /// <summary>Draws the effects that were added since the last call.</summary>
    private void DrawEffects(in View view, Vector3 airLight)
    {
        if (!effectBatch.HasUndrawnQuads) return;
        effectShapes ??= new Picture(Path.Combine(Content.Folder, "Effects", "shapes.png"), 0, 0);
        effectBatch.Draw(view.ToClip, airLight, Textures.Of(effectShapes));
    }

    private void AddSprite(SpriteRenderer renderer, in View view, float alpha)
    {
        var sprite = renderer.sprite!;
        var texture = Textures.Of(sprite.Picture);
        if (texture == 0) return;
        var halfSize = renderer.Size / 2;
        var matrix = renderer.DrawnToWorld * view.ToLightSpace;
        var x = Vector3.TransformNormal(new Vector3(halfSize.X, 0, 0), matrix);
        var y = Vector3.TransformNormal(new Vector3(0, halfSize.Y, 0), matrix);
        var source = sprite.Source / new Vector4(sprite.Picture.Width, sprite.Picture.Height, sprite.Picture.Width, sprite.Picture.Height);
        var tint = TriangleBatch.Pack(renderer.material == null ? renderer.color : renderer.color * renderer.material.Color, alpha);
        var uv = new Vector4(source.X, source.Y, source.X + source.Z, source.Y + source.W);
        SetQuad(triangles.Add(6, texture), matrix.Translation, x, y, uv, tint, tint);
    }

    /// <summary>A rectangle around a center; the tints are those of its left and right side.</summary>
    private static void SetQuad(Span<TriangleBatch.Corner> corners, Vector3 center, Vector3 x, Vector3 y, Vector4 uv, uint left, uint right)
    {
        corners[0] = new TriangleBatch.Corner { Position = center - x + y, Uv = new Vector2(uv.X, uv.Y), Tint = left };
        corners[1] = new TriangleBatch.Corner { Position = center - x - y, Uv = new Vector2(uv.X, uv.W), Tint = left };
        corners[2] = new TriangleBatch.Corner { Position = center + x - y, Uv = new Vector2(uv.Z, uv.W), Tint = right };
        corners[3] = corners[0];
        corners[4] = corners[2];
        corners[5] = new TriangleBatch.Corner { Position = center + x + y, Uv = new Vector2(uv.Z, uv.Y), Tint = right };
    }

    /// <summary>A strip that always faces the camera.</summary>
    private void AddLine(LineRenderer line, in View view, float alpha)
    {
        var count = line.PointCount;
        if (count < 2) return;
        var picture = line.material?.Picture;
        var texture = picture == null ? 0 : Textures.Of(picture);
        if (picture != null && texture == 0) return;
        var corners = triangles.Add((count - 1) * 6, texture);
        var color = line.material?.Color ?? Color.White;
        var position = Vector3.Transform(line.PointAt(0), view.ToLightSpace);
        var previousPosition = position;
        TriangleBatch.Corner left = default, right = default;
        for (var i = 0; i < count; i++)
        {
            var nextPosition = i + 1 < count ? Vector3.Transform(line.PointAt(i + 1), view.ToLightSpace) : position;
            var fraction = i / (count - 1f);
            var side = Vector3.Cross(nextPosition - previousPosition, view.IsOrthographic ? -view.Forward : view.Eye - position);
            side *= (line.startWidth + (line.endWidth - line.startWidth) * fraction) / 2 / (side.Length() + 1e-9f);
            var tint = TriangleBatch.Pack(Color.Lerp(line.startColor, line.endColor, fraction) * color, alpha);
            var newLeft = new TriangleBatch.Corner { Position = position + side, Uv = new Vector2(fraction, 0), Tint = tint };
            var newRight = new TriangleBatch.Corner { Position = position - side, Uv = new Vector2(fraction, 1), Tint = tint };
            if (i > 0)
            {
                var quad = corners[((i - 1) * 6)..];
                quad[0] = left;
                quad[1] = right;
                quad[2] = newRight;
                quad[3] = left;
                quad[4] = newRight;
                quad[5] = newLeft;
            }
            left = newLeft;
            right = newRight;
            previousPosition = position;
            position = nextPosition;
        }
    }

    /// <summary>Collects the first positions with shimmering air for the last pass.</summary>
    private void CollectWaves(in View view)
    {
        Array.Clear(waves);
        for (var i = 0; i < Math.Min(waves.Length, effectBatch.Quads.Waves.Count); i++)
        {
            var (position, radius, strength) = effectBatch.Quads.Waves[i];
            var (center, edgePoint) = (view.ToFrame(position), view.ToFrame(position + new Vector3(0, radius, 0)));
            var aspect = new Vector2(Display.Aspect, 1);
            waves[i] = new Vector4(center, Vector2.Distance(center * aspect, edgePoint * aspect), strength);
        }
    }
}
