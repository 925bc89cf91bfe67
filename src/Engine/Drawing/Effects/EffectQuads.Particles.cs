using System.Numerics;

namespace Engine;

/// <summary>Which particles are alive, and where they are.</summary>
public sealed partial class EffectQuads
{
    /// <summary>A power of two, so that any index can be wrapped by its lower bits.</summary>
    private const int RandomNumberCount = 4096;
    private static readonly float[] RandomNumbers = MakeRandomNumbers();

    /// <summary>
    /// What a particle's random numbers decide. The values are indices in the table, so another value changes the look of the effects. Some
    /// traits take several numbers from their index on. Lumps and spikes share indices, because a particle has only one shape.
    /// </summary>
    private enum Trait
    {
        Lifetime, Aim, Rise, Size, Turn, Spin, Aspect, Speed, Distance,
        LumpAxis = 10, LumpTurn = 13, LumpSpin = 14, LumpSize = 15, LumpTaper = 18, LumpOffset = 20,
        SpikeWaist = 10, SpikeTwist = 11, SpikeEdge = 12, SpikeHeight = 16,
        // Shares an index with LumpOffset, which nobody can see.
        Offset = 21,
        Factors = 40,
    }

    private struct Particle
    {
        /// <summary>Its number within the layer.</summary>
        public int Index;
        public int Seed;
        /// <summary>In frames.</summary>
        public float Age, Lifetime;
        /// <summary>0 at its birth, 1 at the end of its lifetime.</summary>
        public float Progress;
        /// <summary>The effect's own factors on this particle.</summary>
        public float SpeedFactor, SizeFactor, FallFactor;
    }

    private static float[] MakeRandomNumbers()
    {
        var random = new Random(7);
        var numbers = new float[RandomNumberCount];
        for (var i = 0; i < numbers.Length; i++) numbers[i] = random.NextSingle();
        return numbers;
    }

    private static float RandomNumber(int seed, int index) => RandomNumbers[(seed + index * 1031) & (RandomNumberCount - 1)];

    /// <summary>A random number from 0 to 1 that the particle keeps while it lives.</summary>
    private float Roll(Trait trait, int index = 0) => RandomNumber(particle.Seed, (int)trait + index);

    private Vector2 RollVector2(Trait trait) => new(Roll(trait), Roll(trait, 1));

    private Vector3 RollVector3(Trait trait) => new(Roll(trait), Roll(trait, 1), Roll(trait, 2));

    /// <summary>Makes a particle of the layer the current one. Returns false if it isn't alive now.</summary>
    private bool SelectIfAlive(int layerIndex, int index)
    {
        var birth = layer.Wait + layer.SpawnFrames * EvenSpread.At(index);
        var age = effect.Age - birth;
        if (age < 0) return false;
        if (!layer.Loop && age >= layer.Life.Max) return false;
        var round = 0;
        if (layer.Loop)
        {
            if (birth > effect.StopAge) return false;
            var period = MathF.Max(layer.SpawnFrames, layer.Life.Max);
            round = (int)((MathF.Min(effect.Age, effect.StopAge) - birth) / period);
            age -= round * period;
        }
        particle.Index = index;
        // Each round of a loop looks different.
        particle.Seed = effect.Seed * 7919 + layerIndex * 613 + index * 97 + round * 389;
        particle.Age = age;
        particle.Lifetime = layer.Life.At(Roll(Trait.Lifetime));
        if (age >= particle.Lifetime) return false;
        particle.Progress = age / particle.Lifetime;
        var effectProgress = birth / MathF.Max(effect.Recipe.DurationFrames, 1);
        var roll = Roll(Trait.Factors);
        particle.SpeedFactor = effect.SpeedFactor.Evaluate(effectProgress, roll);
        particle.SizeFactor = effect.SizeFactor.Evaluate(effectProgress, roll);
        particle.FallFactor = effect.FallFactor.Evaluate(effectProgress, roll);
        return true;
    }

    /// <summary>The direction in which the particle flies or points.</summary>
    private Vector3 Direction()
    {
        var spread = layer.Cone * ((particle.Index + Roll(Trait.Aim)) / layer.Count - 0.5f);
        var (sin, cos) = MathF.SinCos((layer.Aim + spread + layer.Orbit * particle.Progress) * DegToRad);
        if (!layer.Round) return RotateVector(new Vector3(cos, sin, (Roll(Trait.Rise) * 2 - 1) * layer.DepthSpread), layerRotation);
        var (height, horizontal) = MathF.SinCos(layer.Rise.At(Roll(Trait.Rise)) * DegToRad);
        return RotateVector(new Vector3(cos * horizontal, height, sin * horizontal), layerRotation);
    }

    /// <summary>Converts a vector from the effect's own directions (x ahead, y up) to the space that the effect is drawn in.</summary>
    private Vector3 RotateVector(Vector3 vector, (float Sin, float Cos) rotation)
    {
        var forward = vector.X * rotation.Cos - vector.Y * rotation.Sin;
        return new Vector3(effect.IsMirrored ? -forward : forward, vector.X * rotation.Sin + vector.Y * rotation.Cos, vector.Z);
    }

    private Vector3 Position()
    {
        var seconds = particle.Age / FramesPerSecond;
        var speed = layer.Speed.At(Roll(Trait.Speed)) * particle.SpeedFactor;
        var flightDistance = speed * (layer.Drag > 0 ? (1 - MathF.Exp(-layer.Drag * seconds)) / layer.Drag : seconds);
        var distance = layer.StartDistance.At(Roll(Trait.Distance)) * layer.Path.Evaluate(particle.Progress) + flightDistance;
        var direction = Direction();
        var offset = layer.At + (RollVector3(Trait.Offset) * 2 - Vector3.One) * layer.Box;
        var origin = layer.StartsAtTarget ? effect.TargetPosition : effect.Position;
        var position = origin + (RotateVector(offset, effectRotation) + direction * distance) * effect.Size;
        var gravity = layer.Fall * particle.FallFactor * effect.Size;
        if (layer.Bounce < 0) return position - new Vector3(0, gravity * seconds * seconds / 2, 0);
        var height = effect.Position.Y - effect.GroundHeight + offset.Y * effect.Size;
        position.Y = BounceHeight(height, direction.Y * speed * effect.Size, gravity, seconds) + effect.GroundHeight;
        return position;
    }

    /// <summary>The height of a falling particle that bounces, lower each time, and then lies still.</summary>
    private float BounceHeight(float height, float speed, float gravity, float seconds)
    {
        for (var hop = 0; hop < 4; hop++)
        {
            var landingSpeed = MathF.Sqrt(speed * speed + 2 * gravity * MathF.Max(height, 0));
            var duration = (speed + landingSpeed) / gravity;
            if (seconds < duration) return height + speed * seconds - gravity * seconds * seconds / 2;
            height = 0;
            speed = landingSpeed * layer.Bounce;
            seconds -= duration;
        }
        return 0;
    }

    /// <summary>Where the particle was some frames ago.</summary>
    private Vector3 PositionBefore(float frames)
    {
        var currentParticle = particle;
        particle.Age -= frames;
        particle.Progress -= frames / particle.Lifetime;
        var position = Position();
        particle = currentParticle;
        return position;
    }

    private static float Fraction(float value) => value - MathF.Floor(value);
}
