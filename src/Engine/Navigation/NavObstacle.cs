using System.Numerics;

namespace Tidemark.Engine;

/// <summary>Closes a place for agents: a circle, a box, or a whole land that still lies under the sea.</summary>
public sealed class NavObstacle : Component, IPlaceListener
{
    /// <summary>Metres. After a shorter move, an obstacle with <see cref="OnlyWhenStill"/> goes on blocking.</summary>
    private const float Still = 0.1f;

    /// <summary>The radius of the largest ornament, in metres.</summary>
    private const float LargestOrnament = 0.7f;

    [Authored(IsMain = true)] private float _radius = 0.5f;
    [Authored] private Vector3 _size;
    [Authored] private Vector3 _center;
    [Authored] private bool _onlyWhenStill;
    [Authored] private bool _isThicket;
    [Authored] private bool _isLoose;
    [Authored] private bool _onlyInAir;                             // closes only floors that hang in the air, such as that of a missing bridge
    [Authored] private string? _land;
    [Authored] private NavAreaMask _areas = new(~0);                // the areas that the obstacle closes

    public float Radius
    {
        get => _radius;
        set
        {
            _radius = value;
            Note();
        }
    }

    /// <summary>The size of a box; zero for the other shapes.</summary>
    public Vector3 Size
    {
        get => _size;
        set
        {
            _size = value;
            Note();
        }
    }

    public Vector3 Center
    {
        get => _center;
        set
        {
            _center = value;
            Note();
        }
    }

    /// <summary>Whether agents come through while the obstacle is being moved, and for half a second after.</summary>
    public bool OnlyWhenStill
    {
        get => _onlyWhenStill;
        set
        {
            _onlyWhenStill = value;
            Note();
        }
    }

    /// <summary>Whether the compass leads the hero through the obstacle, since he can cut it down.</summary>
    public bool IsThicket
    {
        get => _isThicket;
        set
        {
            _isThicket = value;
            Note();
        }
    }

    /// <summary>Whether the obstacle stops only agents with <see cref="NavAgent.IsCareful"/>, such as settlers at a chest.</summary>
    public bool IsLoose
    {
        get => _isLoose;
        set
        {
            _isLoose = value;
            Note();
        }
    }

    /// <summary>Whether the obstacle is small and only adorns the place: it has a model, but no animation and no collider.</summary>
    internal bool IsOrnament => _size == Vector3.Zero && _radius <= LargestOrnament
        && SceneObject.GetComponent<Model>() is not null && SceneObject.GetComponent<Animator>() is null && SceneObject.GetComponent<Collider>() is null;

    /// <summary>The land that the obstacle closes; none when it is a circle or a box.</summary>
    internal string? Land => _land;

    /// <summary>What the obstacle covers on the grid at present.</summary>
    internal NavFootprint Placed { get; set; }

    /// <summary>Where an obstacle with <see cref="OnlyWhenStill"/> was when its last move was noticed.</summary>
    internal NavFootprint Rested { get; set; }

    /// <summary>Seconds until an obstacle with <see cref="OnlyWhenStill"/> blocks again after a move.</summary>
    internal float Settles { get; set; }

    /// <summary>Whether the obstacle has changed and the grid has not followed yet.</summary>
    internal bool IsNoted { get; set; }

    void IPlaceListener.OnPlaceChanged() => Note();

    protected internal override void OnEnabled()
    {
        Transform.AddListener(this);
        World.Navigation.Add(this);
        Note();
    }

    protected internal override void OnDisabled()
    {
        Transform.RemoveListener(this);
        World.Navigation.Remove(this);
    }

    /// <summary>What the obstacle would cover at its present place.</summary>
    internal NavFootprint FindFootprint()
    {
        if (_land is not null)
            return new NavFootprint(Vector2.Zero, Vector2.Zero, Vector2.Zero, 0, _land);
        var place = Transform.LocalToWorld;
        var center = Flat(Vector3.Transform(_center, place));
        var (east, north) = (Flat(new Vector3(place.M11, place.M12, place.M13)), Flat(new Vector3(place.M31, place.M32, place.M33)));
        var shape = _size == Vector3.Zero
            ? new NavFootprint(center, Vector2.Zero, Vector2.Zero, _radius * MathF.Max(east.Length(), north.Length()))
            : new NavFootprint(center, east * _size.X / 2, north * _size.Z / 2, 0);
        return shape with { Areas = _areas, IsThicket = _isThicket, IsOnlyInAir = _onlyInAir, IsLoose = _isLoose };

        static Vector2 Flat(Vector3 vector) => new(vector.X, vector.Z);
    }

    internal bool HasMovedTo(in NavFootprint place) => Rested.IsNone || Vector2.Distance(Rested.Center, place.Center) > Still;

    /// <summary>Notes that the obstacle has changed. The grid follows later, once for several changes.</summary>
    private void Note()
    {
        if (IsNoted || !IsActiveAndEnabled)
            return;
        IsNoted = true;
        World.Navigation.Note(this);
    }
}
