using System.Numerics;

namespace Tidemark.Engine;

/// <summary>
/// How one kind of particle is born, moves and looks. Lengths are in metres. If the effect plays among the widgets of a canvas, they are in
/// the units of the widgets. Curves run over the life of a particle, from 0 to 1.
/// </summary>
public class ParticleLayer
{
    /// <summary>How many particles come at once, as the layer begins.</summary>
    [field: Authored] public MinMax Burst { get; private set; }

    /// <summary>How many particles come in a second, for <see cref="Duration"/> seconds.</summary>
    [field: Authored] public float Rate { get; private set; }
    [field: Authored] public float Duration { get; private set; } = 1;

    /// <summary>Seconds until the layer begins.</summary>
    [field: Authored] public float Start { get; private set; }

    /// <summary>Whether the layer begins again after <see cref="Duration"/>, until somebody stops it.</summary>
    [field: Authored] public bool Loops { get; private set; }

    /// <summary>The radius of the ball, or of the ring, in which particles are born.</summary>
    [field: Authored] public float Radius { get; private set; }

    /// <summary>Whether particles are born on a flat ring instead of in a ball.</summary>
    [field: Authored] public bool IsRing { get; private set; }

    /// <summary>The size of a box in which particles are born. If there is a <see cref="Radius"/> too, it is added on all sides.</summary>
    [field: Authored] public Vector3 Area { get; private set; }

    /// <summary>The speed of a new particle, in metres a second.</summary>
    [field: Authored] public MinMax Speed { get; private set; }

    /// <summary>New particles fly to where the top of the object points, but each may be off by up to this many degrees. With 180 they fly in all directions.</summary>
    [field: Authored] public float Spread { get; private set; } = 180;

    /// <summary>Metres a second sideways, away from the middle of the effect. This is added to <see cref="Speed"/>.</summary>
    [field: Authored] public MinMax Outward { get; private set; }

    /// <summary>How fast particles fall: metres a second, every second; below 0 they rise.</summary>
    [field: Authored] public float Gravity { get; private set; }

    /// <summary>How strongly the air slows particles; at 1 they lose about two thirds of their speed in a second.</summary>
    [field: Authored] public float Drag { get; private set; }

    /// <summary>Metres a second of swaying to and fro, like falling leaves.</summary>
    [field: Authored] public float Flutter { get; private set; }

    /// <summary>How fast particles jump up again from the ground, as a part of the speed at which they fell; at 0 they fall through.</summary>
    [field: Authored] public float Bounce { get; private set; }

    /// <summary>Seconds that a particle lives.</summary>
    [field: Authored] public MinMax Life { get; private set; } = new(1, 1);

    /// <summary>The shape of the particles; without one they are soft round spots.</summary>
    [field: Authored] public ModelRecipe? Model { get; private set; }

    /// <summary>How much models shine by themselves, from 0 to 1. Spots have their full colour in any light.</summary>
    [field: Authored] public float Glow { get; private set; }

    /// <summary>The colours, of which each particle gets one. It tints the model, if there is one.</summary>
    [field: Authored] public List<Color> Color { get; private set; } = [];

    /// <summary>The colour that particles turn to.</summary>
    [field: Authored] public Color? EndColor { get; private set; }

    /// <summary>The opacity of particles without a model. Those with a model fade only among the widgets of a canvas.</summary>
    [field: Authored] public Curve? Opacity { get; private set; }

    [field: Authored] public Curve Size { get; private set; } = new((0, 1, 0));

    /// <summary>A factor for the size, which each particle keeps for its life.</summary>
    [field: Authored] public MinMax Scale { get; private set; } = new(1, 1);

    /// <summary>The fastest spin in degrees a second, either way.</summary>
    [field: Authored] public float Spin { get; private set; }

    /// <summary>Whether a particle's front points to where it flies.</summary>
    [field: Authored] public bool FacesFlight { get; private set; }

    /// <summary>Whether particles with a model always show the player the same side, the one at -Z. <see cref="Spin"/> only lets them rock a little.</summary>
    [field: Authored] public bool FacesPlayer { get; private set; }

    /// <summary>Whether particles move along with their system instead of staying in the world.</summary>
    [field: Authored] public bool Follows { get; private set; }

    /// <summary>Seconds until the last particle of this layer is gone, unless it loops.</summary>
    internal float OwnTime => Start + (Rate > 0 ? Duration : 0) + Life.Max;

    internal Material Material => field ??= new Material { Name = "Particle", Glow = Glow };

    internal void Check()
    {
        if (Life.Min <= 0)
            throw new FormatException("Particles need a life above 0.");
        if (Loops && Duration <= 0)
            throw new FormatException("A layer that loops needs a duration above 0.");
    }
}
