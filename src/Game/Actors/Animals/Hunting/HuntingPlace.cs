using System.Numerics;

namespace Tidemark.Game;

/// <summary>Keeps some birds and wild boars around.</summary>
public sealed class HuntingPlace : Component
{
    [Authored] private int _birdCount;
    [Authored] private int _animalCount;

    private readonly List<Bird> _birds = [];
    private readonly List<AIBaseAnimal> _animals = [];

    protected override void OnStarted()
    {
        StartRoutine(KeepBirds());
        StartRoutine(KeepAnimals());
    }

    private static int CountFreePerches()
    {
        var perches = BirdPoint.GetInstances();
        var count = 0;
        for (var i = 0; i < perches.Count; i++)
            count += perches[i].IsFree ? 1 : 0;
        return count;
    }

    private IEnumerator<Wait> KeepBirds()
    {
        while (true)
        {
            yield return Wait.Frame;
            if (_birds.Count >= Math.Min(_birdCount, CountFreePerches()))
                continue;
            var bird = Bird.Create(BirdType.Default, Helpers.GetRandomValid(BirdPoint.GetInstances(), static perch => perch.IsFree)!);
            bird.Killed += OnBirdKilled;
            _birds.Add(bird);
            yield return Wait.Seconds(GameSettings.Instance.WildAnimalRespawnTimeout);
        }
    }

    private IEnumerator<Wait> KeepAnimals()
    {
        while (true)
        {
            yield return Wait.Frame;
            var points = AnimalPoint.GetInstances(AIAnimalType.WildBoar);
            if (_animals.Count >= Math.Min(_animalCount, points.Count))
                continue;
            var place = points.GetRandom().Transform.Position;
            if (CellUnlockVfx.IsUnderway(place))
                continue;
            var animal = AIAnimal.Create(AIAnimalType.WildBoar, place, Quaternion.Identity);
            animal.Killed += OnAnimalKilled;
            _animals.Add(animal);
            yield return Wait.Seconds(GameSettings.Instance.WildAnimalRespawnTimeout);
        }
    }

    private void OnBirdKilled(Bird bird)
    {
        bird.Killed -= OnBirdKilled;
        _birds.Remove(bird);
    }

    private void OnAnimalKilled(AIBaseAnimal animal)
    {
        animal.Killed -= OnAnimalKilled;
        _animals.Remove(animal);
    }
}
