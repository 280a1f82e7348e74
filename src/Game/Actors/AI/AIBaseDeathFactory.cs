namespace Tidemark.Game;

/// <summary>Hands out fallen creatures.</summary>
public abstract class AIBaseDeathFactory<TFactory, TDeath, TType> : TypedFactory<TFactory, TDeath, TType>
    where TFactory : AIBaseDeathFactory<TFactory, TDeath, TType>
    where TDeath : AIBaseDeath<TType>, new()
{
    protected override TDeath? MakeTemplate(TType type)
    {
        if (FindFigure(type) is not { } living)
            return null;
        var fallen = World.CreateObject($"{type}Death", Shelf);
        World.Instantiate(living.SceneObject, fallen.Transform);
        var template = fallen.AddComponent<TDeath>();
        template.ServeAs(type);
        return template;
    }

    /// <summary>The figure of a living creature of this kind; null if there is no such kind.</summary>
    protected abstract CharacterAnimator? FindFigure(TType type);
}
