namespace Tidemark.Game;

/// <summary>
/// An object that a factory hands out and takes back. A reused product keeps all values from its last use, except those that its own
/// <c>Initialize</c> sets.
/// </summary>
public abstract class BaseFactoryProduct : Component, IBaseFactoryProduct
{
    internal IProductOwner? Owner { get; set; }

    /// <summary>Returns the product to its factory. Products with an exit effect override this, and call the base method at the end of the effect.</summary>
    public virtual void Destroy()
    {
        World.Current.Tweens.Kill(this);
        Owner?.TakeBack(this);
        AnnounceReturn();
    }

    /// <summary>Returns the product after some seconds of play, unless it is switched off meanwhile. A product that is off already is returned at once.</summary>
    public void DestroyWithDelay(float seconds)
    {
        if (SceneObject.IsActiveInHierarchy)
            StartRoutine(WaitAndDestroy(seconds));
        else
            Destroy();
    }

    public void Unload()
    {
        World.Current.Tweens.Kill(this);
        Owner?.Forget(this);
        AnnounceUnload();
    }

    private protected abstract void AnnounceReturn();
    private protected abstract void AnnounceUnload();

    private IEnumerator<Wait> WaitAndDestroy(float seconds)
    {
        yield return Wait.Seconds(seconds);
        Destroy();
    }
}
