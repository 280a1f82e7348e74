namespace Tidemark.Engine;

/// <summary>Makes its scene a place where agents can walk: on the ground, on solid colliders and in <see cref="NavArea"/>s.</summary>
public sealed class NavSurface : Component
{
    /// <summary>Finds the walkable places of the scene anew. Agents then search their paths again.</summary>
    public void Build() => World.Navigation.Build(this);

    /// <summary>Takes the walkable places away.</summary>
    public void Clear() => World.Navigation.Clear(this);

    protected internal override void OnEnabled() => World.Navigation.BuildWhenNeeded(this);
    protected internal override void OnDisabled() => Clear();
}
